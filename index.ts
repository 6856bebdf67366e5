import "@expo/metro-runtime";
import "@/app/start";
