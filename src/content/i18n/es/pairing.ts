/*
 * Holds the Spanish wording for adding devices, from phone permissions and Wi-Fi details through
 * connecting, failure and retry to naming the finished device. It is plain data with no logic: the
 * screens' code picks a key and supplies the values for the %{...} marks. Recorders with cameras,
 * single devices and bulk pairing have their own groups, so a similar sentence often occurs
 * several times and a change of wording has to be made in each place. The English object is
 * imported as a type only, which adds nothing at run time, and under another name because this
 * constant is also called pairing.
 */
import type { pairing as english } from "../en/pairing";
import type { Translation } from "../keys";

/**
 * Keep the names inside %{...} untranslated, since values are matched to them by name; their order
 * in a sentence may change. With foundCount 3 and totalCount 4, the camera title reads "Cámaras
 * encontradas: 3 de 4". Where a text has one and other, the forms differ by quantity: success 1
 * gives "1 dispositivo emparejado", success 3 gives "3 dispositivos emparejados". Numbered items
 * enumerate in ascending order, and "?" follows them wherever it is written. Several category keys
 * share a label, such as light and bulb, so a label can't be turned back into its key. The leading
 * space in learnMore separates it from text placed before it.
 */
export const pairing: Translation<typeof english> = {
  pairingPermissions: {
    getReadyToPairHeader: "Antes de emparejar",
    pageTitle: "Preparémonos para emparejar",
    firstTimePairing:
      "Para encontrar y configurar sus dispositivos, la aplicación necesita algunos permisos y una red Wi-Fi adecuada.",
    pageSubTitle: "Para encontrar y configurar sus dispositivos, la aplicación necesita algunos permisos.",
    learnMore: " Saber más",
    locationDisabled:
      "La ubicación está desactivada en su teléfono. Actívela para poder agregar dispositivos.",
    bluetoothDisabled:
      "El Bluetooth está desactivado en su teléfono. Actívelo para poder agregar dispositivos.",
    localNetworkDisabled:
      "El acceso a la red local está desactivado en su teléfono. Actívelo para poder agregar dispositivos.",
    allPermissionsDisabled:
      "La ubicación, el Bluetooth y el acceso a la red local están desactivados en su teléfono. Actívelos para poder agregar dispositivos.",
    twoPermissionsDisabled:
      "Estos accesos están desactivados en su teléfono: %{permission1} y %{permission2}. Actívelos para poder agregar dispositivos.",
    change: "Cambiar",
    okay: "Aceptar",
    pairingPageHeader: "Emparejamiento",
    bluetoothTitle: "Bluetooth",
    locationTitle: "ubicación",
    localNetworkTitle: "red local",
    locationPermissionDisabled:
      "Los servicios de ubicación están desactivados en su teléfono. Actívelos para poder agregar dispositivos.",
    appPermissionDisabled:
      "La aplicación no tiene acceso a su ubicación. Permítalo para poder agregar dispositivos.",
    pairingPermissionsItems: {
      1: {
        title: "Active el Bluetooth",
        subtitle: "El Bluetooth sirve para encontrar los dispositivos que tiene cerca.",
      },
      2: {
        title: "Permita el acceso a la red local",
        subtitle: "Así la aplicación puede conectarse a los dispositivos de su red Wi-Fi.",
      },
      3: {
        title: "Permita el acceso a la ubicación",
        subtitle: "Necesitamos su ubicación para leer el nombre de su red Wi-Fi.",
      },
      "?": {
        title: "¿Necesita ayuda?",
        subtitle:
          "En su cuenta, en Contactar a soporte, encontrará guías de emparejamiento y nuestros datos de contacto.",
      },
    },
    location: {
      title: "Permita el acceso a la ubicación",
      subtitle: "Necesitamos su ubicación para leer el nombre de su red Wi-Fi.",
    },
    bluetooth: {
      title: "Active el Bluetooth",
      subtitle: "El Bluetooth sirve para encontrar los dispositivos que tiene cerca.",
    },
    localNetwork: {
      title: "Permita el acceso a la red local",
      subtitle: "Así la aplicación puede conectarse a los dispositivos de su red Wi-Fi.",
    },
    wifi: {
      title: "Conéctese a una red de 2.4 GHz",
      subtitle:
        "Su teléfono debe estar en una red Wi-Fi de %{network24Wifi}. La mayoría de los dispositivos no funciona con %{network5First}. Si su router ofrece ambas, elija la red de %{network24Final} y no la de %{network5Second}.",
    },
    help: {
      title: "¿Necesita ayuda?",
      subtitle:
        "En su cuenta, en Contactar a soporte, encontrará guías de emparejamiento y nuestros datos de contacto.",
    },
    permissionInfo: {
      locationTitle: "Permita el acceso a su ubicación",
      bluetoothTitle: "Permita el acceso al Bluetooth",
      localNetworkTitle: "Permita el acceso a su red local",
      locationInfo: {
        line1:
          "Necesitamos su ubicación para leer el nombre de su red Wi-Fi y conectar a ella su dispositivo.",
        line2:
          "Es una medida de seguridad de %{osCompany} para las aplicaciones que usan datos de la red Wi-Fi.",
        line3:
          "Elija “Permitir” cuando su teléfono lo pida o en esta página (se abrirá la configuración de la aplicación en %{osType}).",
      },
      bluetoothInfo: {
        line1:
          "El Bluetooth sirve para encontrar los dispositivos que tiene cerca y enviarles los datos de su Wi-Fi.",
        line2:
          "Elija “Permitir” cuando su teléfono lo pida o en esta página (se abrirá la configuración de la aplicación en %{osType}).",
      },
      localNetworkInfo: {
        line1: "%{brandName} necesita acceso a su red local para conectarse a sus dispositivos.",
        line2:
          "Es una medida de seguridad de %{osCompany} para las aplicaciones que usan datos de la red Wi-Fi.",
        line3: "Active “Red local” en la siguiente página.",
      },
      appPermissions: {
        title: "Permisos de la aplicación",
        message:
          "Dé estos permisos para aprovechar al máximo la aplicación. Puede cambiarlos cuando quiera en la configuración de su teléfono.",
        primaryText: "Aceptar",
        notification: {
          title: "Permita que %{brandName} envíe notificaciones",
          subtitle: "Entérese al instante cuando pase algo en casa.",
          overlay: {
            title: "Permita las notificaciones",
            message1:
              "Sin notificaciones, no sabrá cuándo se detecta movimiento ni cuándo hay alguien en la puerta.",
            message2: "Elija “Permitir” en la configuración de su teléfono.",
            primaryText: "Cambiar",
          },
        },
        bluetooth: {
          title: "Active el Bluetooth",
          subtitle: "Encuentre y configure los dispositivos que tiene cerca.",
          overlay: {
            title: "Permita el acceso al Bluetooth",
            message1: "Sin Bluetooth, la aplicación no puede encontrar los dispositivos que tiene cerca.",
            message2: "Elija “Permitir” en la configuración de su teléfono.",
            primaryText: "Cambiar",
          },
        },
      },
    },
  },
  pairingInstructions: {
    checkLightPattern: "Mire la luz de su dispositivo",
    lightPatternDesc: "La forma en que parpadea indica si el dispositivo está listo para emparejarse.",
    quicklyFlashing: "Parpadea rápido",
    slowlyFlashing: "Parpadea lento",
    needHelp: "¿Necesita ayuda?",
    help: "Ayuda",
  },
  pairingAssignLocation: {
    header: "Ubicación",
    title: "¿Dónde está este dispositivo?",
    subtitle: "Elija la ubicación a la que quiere agregarlo.",
    addNewLocation: "Agregar una ubicación",
    updateErrorTitle: "No se guardaron los cambios",
    updateError: "Lo sentimos, no se pudieron guardar los cambios. Inténtelo más tarde.",
    okay: "Aceptar",
    next: "Siguiente",
  },
  pairing: {
    addDevice: {
      pageName: "Agregar dispositivo",
      title: "Encienda su grabador",
      messageWithEthernetCable: "Enchufe el grabador y conéctelo a su router con el cable Ethernet.",
      primaryText: "Continuar",
      deviceFound: {
        title: "Dispositivo encontrado: %{category}",
        message: "%{category} %{model}",
        secondMessage: "¿Quiere agregarlo a su cuenta?",
      },
    },
    installSystemStepsIntroduction: {
      pageName: "Instalar sistema",
      subName: "Introducción",
      title: "Instale su sistema en tres pasos",
      primaryText: "Continuar",
      secondaryText: "Más tarde",
      step1: {
        title: "Conecte el grabador",
        subtitle: "Conéctelo a su router y agréguelo a su cuenta.",
      },
      step2: {
        title: "Configure las cámaras",
        subtitle: "Enchúfelas y revise que muestren imagen.",
      },
      step3: {
        title: "Instale las cámaras",
        subtitle: "Busque el mejor lugar para cada cámara y póngale un nombre.",
      },
    },
    unableToPairDvr: {
      pageName: "Agregar dispositivo",
      title: "No se pudo emparejar el grabador",
      message: "Revise estos pasos e inténtelo de nuevo.",
      primaryText: "Reintentar",
      secondaryText: "Salir",
      step1: {
        title: "Revise la corriente",
        subtitle: "Asegúrese de que el grabador esté enchufado y encendido.",
      },
      step2: {
        title: "Revise el cable",
        subtitle: "Asegúrese de que el cable Ethernet esté conectado al grabador y a su router.",
      },
      step3: {
        title: "Revise la red",
        subtitle: "Asegúrese de que su teléfono y el grabador estén en la misma red.",
      },
    },
    installSystemStepsEthernetConnection: {
      pageName: "Instalar sistema",
      subName: "Conexión Ethernet",
      title: "Conecte el grabador a su router",
      message:
        "Use el cable Ethernet para conectar el grabador a internet y ver sus cámaras desde cualquier lugar.",
      primaryText: "Usar conexión Ethernet",
      secondaryText: "Usar sin conexión",
    },
    installSystemStepsEthernetConnectionOffline: {
      pageName: "Instalar sistema",
      subName: "Uso sin conexión",
      message1:
        "Sin internet, el grabador sigue grabando videos, pero solo podrá verlos en una pantalla conectada a él.",
      message2: "Para ver sus cámaras en la aplicación, conecte el grabador a su router.",
      primaryText: "Conectar a internet",
      secondaryText: "Usar sin conexión",
    },
    addingRecorderToAccount: {
      pageName: "Instalar sistema",
      subName: "Agregando grabador",
      title: "Agregando el grabador a su cuenta",
      message: "Tardará unos segundos. Mantenga abierta la aplicación.",
    },
    recorderAdded: {
      pageName: "Instalar sistema",
      subName: "Grabador agregado",
      title: "Se agregó %{deviceName}",
      message: "Su grabador está listo. Ahora configuremos las cámaras.",
      primaryText: "Configurar cámaras",
    },
    setupCameras: {
      status: { available: "Disponible", connecting: "Conectando", "not-connected": "No conectada" },
      header: {
        title: "Instalar sistema",
        subtitle: "Configurar cámaras",
      },
      instructions: {
        title: "Configuremos sus cámaras",
        watchVideo: "Ver video",
        items: {
          1: {
            title: "Desempaque las cámaras",
            content: "Por ahora, deje todas las cámaras cerca del grabador. Las instalará más adelante.",
          },
          2: {
            title: "Conecte los cables",
            content: "Conecte cada cámara al grabador con uno de los cables para cámara.",
          },
          3: {
            title: "Enchufe las cámaras",
            content: "Conecte las cámaras al adaptador de corriente y enchúfelo.",
          },
          4: {
            title: "Espere la imagen",
            content: "Todas las cámaras pueden tardar un minuto en mostrar imagen.",
          },
        },
      },
      fixing: {
        title: "¿Falta una cámara?",
        subTitle: "Si una de sus cámaras no muestra imagen, revise estos pasos.",
        visitSupport: "Ir a soporte",
        items: {
          1: {
            title: "Revise la corriente",
            content:
              "Asegúrese de que la cámara esté conectada al adaptador de corriente y que este esté enchufado.",
          },
          2: {
            title: "Revise el cable",
            content: "Asegúrese de que los dos extremos del cable estén bien conectados.",
          },
          3: {
            title: "Pruebe otro cable",
            content: "Use el cable de una cámara que funcione para saber si el problema es el cable.",
          },
          4: {
            title: "Pruebe otro canal",
            content: "Conecte la cámara a otro canal del grabador.",
          },
          5: {
            title: "Revise el lente",
            content: "Quite la película protectora y asegúrese de que nada tape el lente.",
          },
          6: {
            title: "Reinicie el grabador",
            content: "Desenchufe el grabador, espere 10 segundos y vuelva a enchufarlo.",
          },
        },
      },
      tips: {
        title: "Consejos de instalación",
        subTitle: "Un buen lugar hace toda la diferencia.",
        howToMountYourDevice: "Cómo instalar su dispositivo",
        gotIt: "Entendido",
        items: {
          1: {
            title: "Instálela en alto",
            content: "Ponga la cámara a unos 3 metros del suelo e inclínela un poco hacia abajo.",
          },
          2: {
            title: "Evite la luz directa",
            content: "No apunte la cámara al sol, a una lámpara ni a una ventana.",
          },
          3: {
            title: "Protéjala del agua",
            content: "Elija un lugar techado y mantenga las conexiones del cable lejos de la lluvia.",
          },
        },
      },
      camerasFound: {
        title: "Cámaras encontradas: %{foundCount} de %{totalCount}",
        subtitle: "Revise que todas sus cámaras muestren imagen.",
      },
      footer: {
        notAllCamerasDisplayed: "No se ven todas",
        allCamerasVisible: "Se ven todas",
      },
      camerasInstalled: {
        title: "Cámaras instaladas",
        subtitle: "Su sistema está listo. Ya puede ver sus cámaras en la aplicación.",
        footerAction: "Listo",
      },
    },
    mountCameras: {
      title: "Instalación de la cámara %{currentIndex} de %{totalCameras}",
      nameYourCamera: "Póngale nombre a su cámara",
      header: {
        title: "Instalar sistema",
        subtitle: "Instalar cámaras",
      },
      content: {
        title: "Revise la imagen y la señal",
        content: "Sostenga la cámara donde quiere instalarla y revise que se vea bien toda el área.",
      },
      footer: {
        tipsForMounting: "Consejos de instalación",
        looksGoodToMe: "Se ve bien",
      },
    },
    camerasFinalCheck: {
      title: "Revisión final",
      subtitle: "Toque una cámara para revisar su imagen o cambiarle el nombre.",
      footer: {
        looksGood: "Se ve bien",
      },
    },
    additionalCamerasFound: {
      title: "Hay más cámaras",
      content:
        "%{recorderName} encontró una o más cámaras. Le recomendamos configurarlas y ponerles nombre ahora mismo.",
      setUpNow: "Configurar ahora",
    },
  },
  autoConnect: {
    androidTroubleConnecting:
      "Asegúrese de que el Wi-Fi esté activado y de que su %{deviceType} esté en modo de emparejamiento. Cuando su teléfono lo pida, permita la conexión.",
    iosTroubleConnecting:
      "Asegúrese de que el Wi-Fi esté activado y de que su %{deviceType} esté en modo de emparejamiento.",
    connectingTitle: "Conectando a su dispositivo",
    connectingSubtitle_ios: "Cuando su teléfono lo pida, acepte conectarse al dispositivo.",
    connectingSubtitle_android: "Tardará unos segundos. Mantenga abierta la aplicación.",
    connectingSubtitle_android29: "Cuando su teléfono lo pida, elija el dispositivo y toque “Conectar”.",
    confirmingTitle: "Confirmando la conexión",
    confirmingSubtitle: "Tardará unos segundos.\n\nMantenga abierta la aplicación.",
    exitPairing: "Salir",
    tryAgain: "Reintentar",
    tryAlternativeMethod: "Probar otro método",
  },
  qrCodeScan: {
    title: "Escanee el código QR",
    subtitle: "Ponga el código QR a unos 15 cm del lente de la cámara hasta que oiga un sonido.",
    help: "Ayuda",
    useAlternativeMethod: "Usar otro método",
    heardSound: "Oí un sonido",
    code: "Código QR para su dispositivo",
    failed: "No se pudo crear el código QR.",
  },
  connectToDevice: {
    addingToAccountTitle: "Agregando el dispositivo a su cuenta",
    connectingTitle: "Conectando a su dispositivo",
    connectingSubtitle: "Tardará unos segundos. Mantenga abierta la aplicación.",
  },
  connectToDeviceDvr: {
    headerText: "Instalar sistema",
    headerSubText: "Agregando grabador",
    addingToAccountTitle: "Agregando el grabador a su cuenta",
    connectingSubtitle: "Tardará unos segundos. Mantenga abierta la aplicación.",
  },
  updatingFirmware: {
    headerText: "Instalar sistema",
    headerSubText: "Actualizando firmware",
    title: "Actualizando firmware",
    subtitle:
      "El dispositivo puede tardar hasta 10 minutos en buscar e instalar el firmware. Mientras tanto, no lo apague ni cierre la aplicación.",
  },
  devicePaired: {
    title: "¡Dispositivo emparejado!",
    subtitle: "Ahora póngale un nombre.",
    continue: "Continuar",
  },
  deviceReady: {
    title: "¡Su dispositivo está listo!",
    subtitle: "Ya puede controlarlo desde cualquier lugar.",
    continue: "Continuar",
    pairAnotherDevice: "Emparejar otro dispositivo",
    upsell: {
      overlayTitle: "Llegó al límite de su plan",
      overlaySubtitle:
        "Su plan %{currentPlanName} incluye %{currentPlanDeviceQuantity} cámaras. Cámbiese a %{upsellPlanName} para usar hasta %{upsellPlanDeviceQuantity} cámaras.",
      overlaySubtitleUnlimited:
        "Su plan %{currentPlanName} incluye %{currentPlanDeviceQuantity} cámaras. Cámbiese a %{upsellPlanName} para usar todas las cámaras que quiera.",
      sectionTitle: "Cámaras en su plan",
      listItemSubtitle: "Último emparejamiento: %{date}",
      primaryButton: "Cambiar a %{planName}",
      secondaryButton: "Administrar dispositivos",
    },
  },
  changePairingMode: {
    title: "Cambie el modo de emparejamiento",
    subtitle: "Su dispositivo se puede emparejar de otra forma. Antes de continuar, restablézcalo.",
    sameModeTitle: "Restablezca su dispositivo",
    sameModeSubtitle: "No queda otra forma de emparejarlo. Restablézcalo e inténtelo de nuevo.",
    stepsToResetDevice: "Pasos para restablecerlo",
  },
  unableToPair: {
    help: "Ayuda",
    title: "No se pudo emparejar",
    subtitle:
      "Asegúrese de que el dispositivo esté en modo de emparejamiento y de que la contraseña del Wi-Fi sea correcta, e inténtelo de nuevo.",
    BTsubtitle:
      "Asegúrese de que el dispositivo esté en modo de emparejamiento y cerca de su teléfono, e inténtelo de nuevo.",
    unsupported: "Esta versión de la aplicación no puede emparejar dispositivos de esta manera.",
    tryAgain: "Reintentar",
    useAlternativeMethod: "Usar otro método",
    exitPairing: "¿Salir del emparejamiento?",
    exitPairingDesc: "Su dispositivo no se agregará a su cuenta.",
    exitPairingToldDesc:
      "Su dispositivo ya conoce su red Wi-Fi. Si logra conectarse, se agregará a su cuenta.",
    exitPairingAgainDesc:
      "Su dispositivo seguirá en su cuenta, pero puede quedar sin conexión hasta que lo empareje de nuevo.",
    exitPairingYes: "Salir",
    exitPairingNo: "Cancelar",
    exit: "Salir",
  },
  welcomeHome: {
    pageSubTitle:
      "Su dispositivo se está actualizando y se reiniciará al terminar. Puede tardar unos minutos.",
    pageTitle: "¡Hogar, dulce hogar!",
    okay: "Aceptar",
  },
  nameDevice: {
    title: "Póngale nombre a su dispositivo",
    name: "Nombre",
    cannedDeviceBackDoor: "Puerta trasera",
    cannedDeviceDiningRoom: "Comedor",
    cannedDeviceFrontDoor: "Entrada",
    cannedDeviceGarage: "Garaje",
    cannedDeviceKitchen: "Cocina",
    cannedDeviceLivingRoom: "Sala",
    errorName: "Ingrese un nombre válido",
    next: "Siguiente",
    updateErrorTitle: "No se guardaron los cambios",
    updateError: "Lo sentimos, no se pudieron guardar los cambios. Inténtelo más tarde.",
    okay: "Aceptar",
  },
  wifiCredentials: {
    connectToWifi: "Conéctese al Wi-Fi",
    verifyWifi: "Revise su red Wi-Fi",
    verifyText:
      "Su teléfono debe estar en una red de %{network24WifiNetwork}. La mayoría de los dispositivos no funciona con %{network5}. Si su router ofrece ambas, evite la red de %{network5Second}.",
    verifySubText: "",
    title: "Ingrese la contraseña del Wi-Fi",
    subText:
      "Su dispositivo usará esta red. La mayoría de los dispositivos necesita una red de %{network24} y no funciona con %{network5}.",
    confirmTitle: "Confirme los datos del Wi-Fi",
    confirmSubText: "¿Es esta la red que usará su dispositivo?",
    changeTitle: "Cámbiese a una red de 2.4 GHz",
    changeSubText:
      "Conecte su teléfono a la red que usará su dispositivo. La mayoría de los dispositivos necesita una red de %{network24} y no funciona con %{network5}.",
    connectTitle: "Conéctese al Wi-Fi",
    selectWifiPlaceholder: "Elija una red",
    wifiPasswordPlaceholder: "Contraseña del Wi-Fi",
    rememberNetwork: "Recordar esta red",
    cancel: "Cancelar",
    continue: "Continuar",
    configuring: "Configurando...",
    configured: "Configurado",
    unsecureNetworkQuestion: "¿Su red no tiene contraseña?",
    unsecureNetworkDesc: "No ingresó una contraseña. Continúe solo si su red no la necesita.",
    warning5GNetwork: "Antes de usar esta red, confirme que su dispositivo funciona con 5 GHz.",
    wifiChanged: "Cambió la red Wi-Fi",
    wifiChangedMessage:
      "Estaba en la red “%{expected}” y ahora está en “%{current}”. Para emparejar un dispositivo, ambos deben estar en la misma red.",
    updateWifi: "Cambiar Wi-Fi",
    continueAnyway: "Continuar de todos modos",
  },
  noDeviceFound: {
    title: "No se encontró ningún dispositivo",
    subtitle:
      "Asegúrese de que el Bluetooth esté activado y de que el dispositivo esté en modo de emparejamiento, cerca de su teléfono.",
    useAlternativeMethod: "Usar otro método",
    tryAgain: "Reintentar",
  },
  bluetoothScan: {
    title: "Buscando dispositivos",
    subtitle: "Mantenga su teléfono cerca del dispositivo.",
    addManually: "Agregar manualmente",
  },
  devicesFound: {
    headerTitle: "Dispositivos cercanos",
    otherKind: "Elegir otro tipo",
    titlePlural: "Se encontraron %{n} dispositivos",
    titleSingle: "Se encontró 1 dispositivo",
    selectDevice: "Elija el dispositivo que quiere emparejar.",
    notTheDevice: "¿No es el dispositivo que busca?",
    pairAll: "Emparejar %{count} %{type}",
    pairAllDevices: "Emparejar los %{count} dispositivos",
  },
  bulkPairing: {
    connecting: {
      header: "Emparejamiento",
      title: "Emparejando %{count} dispositivos",
      subtitle: "Puede tardar unos minutos. Mantenga abierta la aplicación.",
    },
    status: {
      pending: "En espera",
      ble_writing: "Conectando...",
      ble_written: "Agregando a su cuenta...",
      cloud_paired: "Emparejado",
      failed: "Error",
    },
    paired: {
      title: { one: "%{success} dispositivo emparejado", other: "%{success} dispositivos emparejados" },
      subtitle: {
        one: "¡Su dispositivo se emparejó!",
        other: "¡Se emparejaron los %{success} dispositivos!",
      },
      subtitleWithFailures: {
        one: "Emparejado: %{success}. Con error: %{failed}.",
        other: "Emparejados: %{success}. Con error: %{failed}.",
      },
      continue: "Continuar",
    },
    name: {
      title: "Póngales nombre a sus dispositivos",
      subtitle: "Elija nombres que indiquen dónde está cada uno.",
      location: "Ubicación",
    },
    location: {
      subtitle: "Elija la ubicación a la que quiere agregar sus dispositivos.",
    },
    motionDefaults: {
      title: "Cuando se detecte movimiento",
      subtitle: "Elija qué harán sus cámaras. Más tarde puede cambiarlo en cada una.",
      devicesSubtitle: "Elija qué harán sus dispositivos. Más tarde puede cambiarlo en cada uno.",
      recordTitle: "Grabar un video",
      recordSubtitle: "Guarda un video de lo que pasó.",
      notifyTitle: "Avisarme",
      notifySubtitle: "Envía una notificación a su teléfono.",
    },
    ready: {
      title: "¡Sus dispositivos están listos!",
      subtitle: "Ya puede controlarlos desde cualquier lugar.",
      done: "Listo",
      pairMore: "Emparejar más dispositivos",
    },
  },
  addDevices: {
    pageHeader: "Agregar dispositivos",
    pageTitle: "Prepárese para emparejar",
    pageSubTitle: "¿Qué dispositivo quiere agregar?",
    modelViewText: "Elija su modelo.",
    noOptionsTitle: "No hay dispositivos disponibles",
    wifiListItemSubtitle: "Su dispositivo usará esta red Wi-Fi:",
    addANetwork: "Agregar una red",
    categories: {
      camera: "Cámaras",
      window_camera: "Cámaras de ventana",
      light: "Iluminación",
      bulb: "Iluminación",
      plug: "Enchufes y regletas",
      power_strip: "Enchufes y regletas",
      switch: "Interruptores",
      chime: "Timbres interiores",
      doorbell: "Timbres con cámara",
      floodlight: "Reflectores con cámara",
      garage_door_controller: "Aparatos del hogar",
      garage_door: "Aparatos del hogar",
      light_strip: "Tiras LED",
      appliance: "Aparatos del hogar",
      humidifier: "Aparatos del hogar",
      diffuser: "Aparatos del hogar",
      air_purifier: "Aparatos del hogar",
      sensor: "Sensores",
      health: "Salud",
      gateway: "Centrales",
      pet_camera: "Cámaras para mascotas",
      pet: "Mascotas",
      thermostat: "Sensores",
      outdoor_camera: "Cámaras",
      babymonitor_camera: "Cámaras",
      pet_feeder: "Mascotas",
      pet_fountain: "Mascotas",
      bluetooth_gateway: "Centrales",
      door_window: "Sensores de puertas y ventanas",
      emergency_sensor: "Detectores de humo y CO",
      recorder: "Grabadores de video",
      siren: "Sirenas",
      smart_health: "Salud",
      solar_light: "Luces solares",
      water_flood: "Sensores de fugas de agua",
    },
  },
  nearbyDeviceDetectedModal: {
    title: "Hay un dispositivo cerca",
    message: "Parece que tiene un dispositivo nuevo. ¿Quiere emparejarlo ahora?",
    dismiss: "Ahora no",
    showMe: "Ver",
  },
  getHalvoApp: {
    lightStripConfirmationTitle: "Confirme que quiere emparejar el modelo QN-%{device}.",
    cameraConfirmationTitle: "Confirme que quiere emparejar el modelo QN-%{device}.",
    pairingConfirmationBody: "El número de modelo está en el dispositivo o en su caja.",
    confirm: "Confirmar",
    differentDevice: "Es otro dispositivo",
    getHalvoAppHeader: "Descargue la aplicación Quenmor Smart",
    supportedDevicesButton: "Dispositivos compatibles",
    getHalvoAppButton: "Descargar Quenmor Smart",
    mainBodyText: "Este dispositivo funciona con la aplicación Quenmor Smart.",
    secondaryBodyText:
      "Para agregar su dispositivo, descargue la aplicación e inicie sesión con su mismo correo y contraseña.",
    differentDeviceMenuText: "Tengo otro dispositivo",
  },
  supportedDevices: {
    title: "Dispositivos compatibles",
    getHalvoAppButton: "Descargar Quenmor Smart",
    indoorCamera: {
      title: "Cámara interior",
      text: "Para cualquier cuarto de su hogar.",
    },
    outdoorCamera: {
      title: "Cámara exterior",
      text: "Resiste la intemperie: para la puerta, el patio o la entrada del auto.",
    },
    tiltCamera: {
      title: "Cámara giratoria",
      text: "Gira para ver todo el cuarto.",
    },
    bulb: {
      title: "Bombilla",
      text: "Luz blanca y de color.",
    },
    led: {
      title: "Tira LED",
      text: "Efectos de luz para repisas, escritorios y pantallas.",
    },
    plug: {
      title: "Enchufe",
      text: "Enciende y apaga lámparas y aparatos pequeños.",
    },
  },
};
