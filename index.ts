import "@expo/metro-runtime";
import "@/app/entry";
