/*
 * Holds the Canadian French text for adding a device, from permission prompts through connection,
 * Wi-Fi details, naming and bulk pairing to the recorder and camera setup steps. It is pure data:
 * one constant of nested objects, grouped at the top level by screen or step, with no functions or
 * state. The English table is imported only as a type, so its shape is checked at compile time and
 * erased from the output. Text that varies carries %{name} markers to be filled in by whoever
 * displays it, and some entries in the bulk pairing group hold separate singular and plural forms.
 */
import type { pairing as english } from "../en/pairing";
import type { Translation } from "../keys";

/**
 * Translate values only; keys and the names inside %{...} must stay as they are, since a renamed
 * marker would no longer match the value supplied for it. With foundCount 3 and totalCount 4, the
 * camera count title reads "Caméras trouvées : 3 sur 4". Word order around markers may change
 * freely. Entries with one and other need both forms, because noun and verb agree with the number.
 * Numbered keys enumerate in ascending order, before string keys such as "?". The leading space in
 * learnMore separates it from text placed before it. Different category keys may share a label, as
 * light and bulb do.
 */
export const pairing: Translation<typeof english> = {
  pairingPermissions: {
    getReadyToPairHeader: "Préparer le jumelage",
    pageTitle: "Préparons le jumelage",
    firstTimePairing:
      "Pour trouver et configurer vos appareils, l’application a besoin de quelques autorisations et d’un réseau Wi-Fi adapté.",
    pageSubTitle:
      "Pour trouver et configurer vos appareils, l’application a besoin de quelques autorisations.",
    learnMore: " En savoir plus",
    locationDisabled:
      "La localisation est désactivée sur votre téléphone. Activez-la pour ajouter des appareils.",
    bluetoothDisabled: "Bluetooth est désactivé sur votre téléphone. Activez-le pour ajouter des appareils.",
    localNetworkDisabled:
      "L’accès au réseau local est désactivé sur votre téléphone. Activez-le pour ajouter des appareils.",
    allPermissionsDisabled:
      "La localisation, Bluetooth et l’accès au réseau local sont désactivés sur votre téléphone. Activez-les pour ajouter des appareils.",
    twoPermissionsDisabled:
      "Ces accès sont désactivés sur votre téléphone : %{permission1} et %{permission2}. Activez-les pour ajouter des appareils.",
    change: "Changer",
    okay: "OK",
    pairingPageHeader: "Jumelage",
    bluetoothTitle: "Bluetooth",
    locationTitle: "localisation",
    localNetworkTitle: "réseau local",
    locationPermissionDisabled:
      "Le service de localisation est désactivé sur votre téléphone. Activez-le pour ajouter des appareils.",
    appPermissionDisabled:
      "L’application n’a pas accès à votre position. Autorisez-la pour ajouter des appareils.",
    pairingPermissionsItems: {
      1: {
        title: "Activez Bluetooth",
        subtitle: "Bluetooth sert à trouver les appareils près de vous.",
      },
      2: {
        title: "Autorisez l’accès au réseau local",
        subtitle: "L’application peut ainsi se connecter aux appareils de votre réseau Wi-Fi.",
      },
      3: {
        title: "Autorisez l’accès à la position",
        subtitle: "Votre position sert à lire le nom de votre réseau Wi-Fi.",
      },
      "?": {
        title: "Besoin d’aide?",
        subtitle:
          "Vous trouverez les guides de jumelage et nos coordonnées dans votre compte, sous Contacter le soutien.",
      },
    },
    location: {
      title: "Autorisez l’accès à la position",
      subtitle: "Votre position sert à lire le nom de votre réseau Wi-Fi.",
    },
    bluetooth: {
      title: "Activez Bluetooth",
      subtitle: "Bluetooth sert à trouver les appareils près de vous.",
    },
    localNetwork: {
      title: "Autorisez l’accès au réseau local",
      subtitle: "L’application peut ainsi se connecter aux appareils de votre réseau Wi-Fi.",
    },
    wifi: {
      title: "Connectez-vous à un réseau 2,4 GHz",
      subtitle:
        "Votre téléphone doit être sur un réseau Wi-Fi %{network24Wifi}. La plupart des appareils ne fonctionnent pas en %{network5First}. Si votre routeur offre les deux, choisissez le réseau %{network24Final} plutôt que le %{network5Second}.",
    },
    help: {
      title: "Besoin d’aide?",
      subtitle:
        "Vous trouverez les guides de jumelage et nos coordonnées dans votre compte, sous Contacter le soutien.",
    },
    permissionInfo: {
      locationTitle: "Donnez accès à votre position",
      bluetoothTitle: "Donnez accès à Bluetooth",
      localNetworkTitle: "Donnez accès à votre réseau local",
      locationInfo: {
        line1: "Votre position sert à lire le nom de votre réseau Wi-Fi et à y connecter votre appareil.",
        line2:
          "C’est une mesure de sécurité de %{osCompany} pour les applications qui utilisent les infos du réseau Wi-Fi.",
        line3:
          "Touchez « Autoriser » quand on vous le demande ou sur cette page (vous irez aux paramètres %{osType} de l’application).",
      },
      bluetoothInfo: {
        line1:
          "Bluetooth sert à trouver les appareils près de vous et à leur envoyer les infos de votre réseau Wi-Fi.",
        line2:
          "Touchez « Autoriser » quand on vous le demande ou sur cette page (vous irez aux paramètres %{osType} de l’application).",
      },
      localNetworkInfo: {
        line1: "%{brandName} a besoin d’accéder à votre réseau local pour se connecter à vos appareils.",
        line2:
          "C’est une mesure de sécurité de %{osCompany} pour les applications qui utilisent les infos du réseau Wi-Fi.",
        line3: "Activez « Réseau local » à la page suivante.",
      },
      appPermissions: {
        title: "Autorisations",
        message:
          "Donnez ces autorisations pour tirer le maximum de l’application. Vous pouvez les changer en tout temps dans les paramètres de votre téléphone.",
        primaryText: "OK",
        notification: {
          title: "Autorisez %{brandName} à envoyer des notifications",
          subtitle: "Sachez tout de suite ce qui se passe à la maison.",
          overlay: {
            title: "Autorisez les notifications",
            message1:
              "Sans notifications, vous ne saurez pas qu’un mouvement est détecté ou que quelqu’un est à la porte.",
            message2: "Choisissez « Autoriser » dans les paramètres de votre téléphone.",
            primaryText: "Changer",
          },
        },
        bluetooth: {
          title: "Activez Bluetooth",
          subtitle: "Trouvez et configurez les appareils près de vous.",
          overlay: {
            title: "Donnez accès à Bluetooth",
            message1: "Sans Bluetooth, l’application ne peut pas trouver les appareils près de vous.",
            message2: "Choisissez « Autoriser » dans les paramètres de votre téléphone.",
            primaryText: "Changer",
          },
        },
      },
    },
  },
  pairingInstructions: {
    checkLightPattern: "Vérifiez le voyant de l’appareil",
    lightPatternDesc: "Son clignotement indique si l’appareil est prêt à être jumelé.",
    quicklyFlashing: "Clignotement rapide",
    slowlyFlashing: "Clignotement lent",
    needHelp: "Besoin d’aide?",
    help: "Aide",
  },
  pairingAssignLocation: {
    header: "Emplacement",
    title: "Où est cet appareil?",
    subtitle: "Choisissez l’emplacement où l’ajouter.",
    addNewLocation: "Ajouter un emplacement",
    updateErrorTitle: "Échec de l’enregistrement",
    updateError: "Impossible d’enregistrer vos modifications pour le moment. Réessayez plus tard.",
    okay: "OK",
    next: "Suivant",
  },
  pairing: {
    addDevice: {
      pageName: "Ajouter un appareil",
      title: "Allumez l’enregistreur",
      messageWithEthernetCable:
        "Branchez l’enregistreur et reliez-le à votre routeur avec le câble Ethernet.",
      primaryText: "Continuer",
      deviceFound: {
        title: "Trouvé : %{category}",
        message: "%{model} %{category}",
        secondMessage: "Voulez-vous l’ajouter à votre compte?",
      },
    },
    installSystemStepsIntroduction: {
      pageName: "Installer le système",
      subName: "Introduction",
      title: "Installez votre système en trois étapes",
      primaryText: "Continuer",
      secondaryText: "Plus tard",
      step1: {
        title: "Branchez l’enregistreur",
        subtitle: "Reliez-le à votre routeur et ajoutez-le à votre compte.",
      },
      step2: {
        title: "Configurez les caméras",
        subtitle: "Branchez-les et vérifiez qu’elles montrent une image.",
      },
      step3: {
        title: "Fixez les caméras",
        subtitle: "Trouvez le meilleur endroit pour chaque caméra et nommez-la.",
      },
    },
    unableToPairDvr: {
      pageName: "Ajouter un appareil",
      title: "Impossible de jumeler l’enregistreur",
      message: "Vérifiez ces points et réessayez.",
      primaryText: "Réessayer",
      secondaryText: "Quitter le jumelage",
      step1: {
        title: "Vérifiez l’alimentation",
        subtitle: "L’enregistreur doit être branché et allumé.",
      },
      step2: {
        title: "Vérifiez le câble",
        subtitle: "Le câble Ethernet doit relier l’enregistreur à votre routeur.",
      },
      step3: {
        title: "Vérifiez votre réseau",
        subtitle: "Votre téléphone et l’enregistreur doivent être sur le même réseau.",
      },
    },
    installSystemStepsEthernetConnection: {
      pageName: "Installer le système",
      subName: "Connexion Ethernet",
      title: "Reliez l’enregistreur à votre routeur",
      message:
        "Utilisez le câble Ethernet pour connecter l’enregistreur à Internet et voir vos caméras de partout.",
      primaryText: "Utiliser la connexion Ethernet",
      secondaryText: "Rester hors ligne",
    },
    installSystemStepsEthernetConnectionOffline: {
      pageName: "Installer le système",
      subName: "Utilisation hors ligne",
      message1:
        "Sans connexion Internet, l’enregistreur enregistre quand même, mais vous ne pouvez voir les vidéos que sur un écran branché.",
      message2: "Pour voir vos caméras dans l’application, reliez l’enregistreur à votre routeur.",
      primaryText: "Connecter à Internet",
      secondaryText: "Rester hors ligne",
    },
    addingRecorderToAccount: {
      pageName: "Installer le système",
      subName: "Ajout de l’enregistreur",
      title: "Ajout de l’enregistreur à votre compte",
      message: "Cela devrait prendre quelques secondes. Gardez l’application ouverte.",
    },
    recorderAdded: {
      pageName: "Installer le système",
      subName: "Enregistreur ajouté",
      title: "« %{deviceName} » ajouté",
      message: "Votre enregistreur est prêt. Configurons maintenant vos caméras.",
      primaryText: "Configurer les caméras",
    },
    setupCameras: {
      status: { available: "Disponible", connecting: "Connexion en cours", "not-connected": "Non connectée" },
      header: {
        title: "Installer le système",
        subtitle: "Configurer les caméras",
      },
      instructions: {
        title: "Configurons vos caméras",
        watchVideo: "Voir la vidéo",
        items: {
          1: {
            title: "Déballez les caméras",
            content: "Gardez-les près de l’enregistreur pour l’instant. Vous les fixerez plus tard.",
          },
          2: {
            title: "Branchez les câbles",
            content: "Reliez chaque caméra à l’enregistreur avec un des câbles de caméra.",
          },
          3: {
            title: "Branchez l’alimentation",
            content: "Reliez les caméras à l’adaptateur et branchez-le.",
          },
          4: {
            title: "Attendez les caméras",
            content: "Il peut s’écouler une minute avant que toutes les caméras montrent une image.",
          },
        },
      },
      fixing: {
        title: "Il manque une caméra?",
        subTitle: "Vérifiez ces points si une caméra ne montre aucune image.",
        visitSupport: "Voir le soutien",
        items: {
          1: {
            title: "Vérifiez l’alimentation",
            content: "La caméra doit être reliée à l’adaptateur, et l’adaptateur, branché.",
          },
          2: {
            title: "Vérifiez le câble",
            content: "Les deux bouts du câble doivent être bien enfoncés.",
          },
          3: {
            title: "Essayez un autre câble",
            content: "Prenez le câble d’une caméra qui fonctionne pour savoir si le problème vient du câble.",
          },
          4: {
            title: "Essayez un autre canal",
            content: "Branchez la caméra dans un autre canal de l’enregistreur.",
          },
          5: {
            title: "Vérifiez l’objectif",
            content: "Retirez la pellicule protectrice et assurez-vous que rien ne couvre l’objectif.",
          },
          6: {
            title: "Redémarrez l’enregistreur",
            content: "Débranchez l’enregistreur, attendez 10 secondes et rebranchez-le.",
          },
        },
      },
      tips: {
        title: "Conseils d’installation",
        subTitle: "Un bon endroit fait toute la différence.",
        howToMountYourDevice: "Comment fixer votre appareil",
        gotIt: "Compris",
        items: {
          1: {
            title: "Fixez-la en hauteur",
            content: "Fixez la caméra de 2,5 à 3 m du sol et inclinez-la un peu vers le bas.",
          },
          2: {
            title: "Évitez la lumière vive",
            content: "Ne pointez pas la caméra vers le soleil, une lampe ou une fenêtre.",
          },
          3: {
            title: "Gardez-la au sec",
            content: "Choisissez un endroit abrité et protégez les raccords de la pluie.",
          },
        },
      },
      camerasFound: {
        title: "Caméras trouvées : %{foundCount} sur %{totalCount}",
        subtitle: "Vérifiez que toutes vos caméras montrent une image.",
      },
      footer: {
        notAllCamerasDisplayed: "Il manque des caméras",
        allCamerasVisible: "Je vois toutes les caméras",
      },
      camerasInstalled: {
        title: "Caméras installées",
        subtitle: "Votre système est prêt. Vous pouvez maintenant voir vos caméras dans l’application.",
        footerAction: "Terminé",
      },
    },
    mountCameras: {
      title: "Installation de la caméra %{currentIndex} sur %{totalCameras}",
      nameYourCamera: "Nommez votre caméra",
      header: {
        title: "Installer le système",
        subtitle: "Fixer les caméras",
      },
      content: {
        title: "Vérifiez l’image et le signal",
        content: "Tenez la caméra là où vous voulez la fixer et vérifiez que vous voyez bien toute la zone.",
      },
      footer: {
        tipsForMounting: "Conseils d’installation",
        looksGoodToMe: "Ça me convient",
      },
    },
    camerasFinalCheck: {
      title: "Dernière vérification",
      subtitle: "Touchez une caméra pour vérifier son image ou changer son nom.",
      footer: {
        looksGood: "Tout est beau",
      },
    },
    additionalCamerasFound: {
      title: "D’autres caméras trouvées",
      content:
        "« %{recorderName} » a trouvé une ou plusieurs autres caméras. Configurez-les et nommez-les dès maintenant.",
      setUpNow: "Configurer maintenant",
    },
  },
  autoConnect: {
    androidTroubleConnecting:
      "Vérifiez que le Wi-Fi est activé et que votre %{deviceType} est en mode jumelage. Autorisez la connexion quand votre téléphone vous le demande.",
    iosTroubleConnecting: "Vérifiez que le Wi-Fi est activé et que votre %{deviceType} est en mode jumelage.",
    connectingTitle: "Connexion à l’appareil",
    connectingSubtitle_ios:
      "Quand on vous le demande, touchez « Rejoindre » pour vous connecter à l’appareil.",
    connectingSubtitle_android: "Cela devrait prendre quelques secondes. Gardez l’application ouverte.",
    connectingSubtitle_android29: "Quand on vous le demande, choisissez l’appareil et touchez « Connecter ».",
    confirmingTitle: "Confirmation de la connexion",
    confirmingSubtitle: "Cela devrait prendre quelques secondes.\n\nGardez l’application ouverte.",
    exitPairing: "Quitter le jumelage",
    tryAgain: "Réessayer",
    tryAlternativeMethod: "Essayer autrement",
  },
  qrCodeScan: {
    title: "Numérisez le code QR",
    subtitle:
      "Tenez le code QR à environ 15 cm de l’objectif de la caméra jusqu’à ce que vous entendiez un son.",
    help: "Aide",
    useAlternativeMethod: "Essayer autrement",
    heardSound: "J’ai entendu un son",
    code: "Code QR pour votre appareil",
    failed: "Impossible de créer le code QR.",
  },
  connectToDevice: {
    addingToAccountTitle: "Ajout de l’appareil à votre compte",
    connectingTitle: "Connexion à l’appareil",
    connectingSubtitle: "Cela devrait prendre quelques secondes. Gardez l’application ouverte.",
  },
  connectToDeviceDvr: {
    headerText: "Installer le système",
    headerSubText: "Ajout de l’enregistreur",
    addingToAccountTitle: "Ajout de l’enregistreur à votre compte",
    connectingSubtitle: "Cela devrait prendre quelques secondes. Gardez l’application ouverte.",
  },
  updatingFirmware: {
    headerText: "Installer le système",
    headerSubText: "Mise à jour du micrologiciel",
    title: "Mise à jour du micrologiciel",
    subtitle:
      "La recherche et l’installation du micrologiciel peuvent prendre jusqu’à 10 minutes. N’éteignez pas l’appareil et ne fermez pas l’application pendant ce temps.",
  },
  devicePaired: {
    title: "Appareil jumelé!",
    subtitle: "Donnez-lui maintenant un nom.",
    continue: "Continuer",
  },
  deviceReady: {
    title: "Votre appareil est prêt!",
    subtitle: "Vous pouvez maintenant le contrôler de partout.",
    continue: "Continuer",
    pairAnotherDevice: "Jumeler un autre appareil",
    upsell: {
      overlayTitle: "Limite du forfait atteinte",
      overlaySubtitle:
        "Votre forfait %{currentPlanName} comprend %{currentPlanDeviceQuantity} caméras. Passez à %{upsellPlanName} pour en utiliser jusqu’à %{upsellPlanDeviceQuantity}.",
      overlaySubtitleUnlimited:
        "Votre forfait %{currentPlanName} comprend %{currentPlanDeviceQuantity} caméras. Passez à %{upsellPlanName} pour en utiliser autant que vous voulez.",
      sectionTitle: "Caméras de votre forfait",
      listItemSubtitle: "Dernier jumelage : %{date}",
      primaryButton: "Passer à %{planName}",
      secondaryButton: "Gérer les appareils",
    },
  },
  changePairingMode: {
    title: "Changer de mode de jumelage",
    subtitle: "Votre appareil peut être jumelé autrement. Réinitialisez-le avant de continuer.",
    sameModeTitle: "Réinitialisez votre appareil",
    sameModeSubtitle: "Il ne reste aucune autre façon de le jumeler. Réinitialisez-le, puis réessayez.",
    stepsToResetDevice: "Comment réinitialiser l’appareil",
  },
  unableToPair: {
    help: "Aide",
    title: "Jumelage impossible",
    subtitle:
      "Vérifiez que l’appareil est en mode jumelage et que le mot de passe Wi-Fi est exact, puis réessayez.",
    BTsubtitle: "Vérifiez que l’appareil est en mode jumelage et près de votre téléphone, puis réessayez.",
    unsupported: "Cette version de l’application ne peut pas jumeler d’appareils de cette façon.",
    tryAgain: "Réessayer",
    useAlternativeMethod: "Essayer autrement",
    exitPairing: "Quitter le jumelage?",
    exitPairingDesc: "Votre appareil ne sera pas ajouté à votre compte.",
    exitPairingToldDesc:
      "Votre appareil connaît déjà votre réseau Wi-Fi. S’il parvient à se connecter, il sera ajouté à votre compte.",
    exitPairingAgainDesc:
      "Votre appareil reste dans votre compte, mais il pourrait être hors ligne jusqu’à ce que vous le jumeliez de nouveau.",
    exitPairingYes: "Quitter",
    exitPairingNo: "Annuler",
    exit: "Quitter",
  },
  welcomeHome: {
    pageSubTitle: "Votre appareil se met à jour et redémarrera à la fin. Cela peut prendre quelques minutes.",
    pageTitle: "Bienvenue à la maison!",
    okay: "OK",
  },
  nameDevice: {
    title: "Nommez votre appareil",
    name: "Nom",
    cannedDeviceBackDoor: "Porte arrière",
    cannedDeviceDiningRoom: "Salle à manger",
    cannedDeviceFrontDoor: "Porte d’entrée",
    cannedDeviceGarage: "Garage",
    cannedDeviceKitchen: "Cuisine",
    cannedDeviceLivingRoom: "Salon",
    errorName: "Entrez un nom valide",
    next: "Suivant",
    updateErrorTitle: "Échec de l’enregistrement",
    updateError: "Impossible d’enregistrer vos modifications pour le moment. Réessayez plus tard.",
    okay: "OK",
  },
  wifiCredentials: {
    connectToWifi: "Connexion au Wi-Fi",
    verifyWifi: "Vérifiez votre réseau Wi-Fi",
    verifyText:
      "Votre téléphone doit être sur un réseau %{network24WifiNetwork}. La plupart des appareils ne fonctionnent pas en %{network5}. Si votre routeur offre les deux, évitez le réseau %{network5Second}.",
    verifySubText: "",
    title: "Entrez votre mot de passe Wi-Fi",
    subText:
      "Votre appareil utilisera ce réseau. La plupart des appareils ont besoin d’un réseau %{network24} et ne fonctionnent pas en %{network5}.",
    confirmTitle: "Confirmez vos infos Wi-Fi",
    confirmSubText: "Est-ce le réseau que votre appareil doit utiliser?",
    changeTitle: "Passez à un réseau 2,4 GHz",
    changeSubText:
      "Connectez votre téléphone au réseau que votre appareil doit utiliser. La plupart des appareils ont besoin d’un réseau %{network24} et ne fonctionnent pas en %{network5}.",
    connectTitle: "Connexion au Wi-Fi",
    selectWifiPlaceholder: "Choisissez un réseau",
    wifiPasswordPlaceholder: "Mot de passe Wi-Fi",
    rememberNetwork: "Se souvenir de ce réseau",
    cancel: "Annuler",
    continue: "Continuer",
    configuring: "Configuration...",
    configured: "Configuré",
    unsecureNetworkQuestion: "Votre réseau est-il sans mot de passe?",
    unsecureNetworkDesc:
      "Vous n’avez pas entré de mot de passe. Continuez seulement si votre réseau n’en demande pas.",
    warning5GNetwork: "Vérifiez que votre appareil fonctionne en 5 GHz avant d’utiliser ce réseau.",
    wifiChanged: "Le réseau Wi-Fi a changé",
    wifiChangedMessage:
      "Vous étiez sur « %{expected} », mais vous êtes maintenant sur « %{current} ». Pour le jumelage, tout doit être sur le même réseau.",
    updateWifi: "Changer de Wi-Fi",
    continueAnyway: "Continuer quand même",
  },
  noDeviceFound: {
    title: "Aucun appareil trouvé",
    subtitle:
      "Vérifiez que Bluetooth est activé et que l’appareil est en mode jumelage, près de votre téléphone.",
    useAlternativeMethod: "Essayer autrement",
    tryAgain: "Réessayer",
  },
  bluetoothScan: {
    title: "Recherche d’appareils",
    subtitle: "Gardez votre téléphone près de l’appareil.",
    addManually: "Ajouter manuellement",
  },
  devicesFound: {
    headerTitle: "Appareils à proximité",
    otherKind: "Choisir un autre type",
    titlePlural: "%{n} appareils trouvés",
    titleSingle: "1 appareil trouvé",
    selectDevice: "Choisissez l’appareil à jumeler.",
    notTheDevice: "Ce n’est pas l’appareil que vous cherchez?",
    pairAll: "Jumeler : %{count} %{type}",
    pairAllDevices: "Jumeler les %{count} appareils",
  },
  bulkPairing: {
    connecting: {
      header: "Jumelage",
      title: "Jumelage de %{count} appareils",
      subtitle: "Cela peut prendre quelques minutes. Gardez l’application ouverte.",
    },
    status: {
      pending: "En attente",
      ble_writing: "Connexion...",
      ble_written: "Ajout à votre compte...",
      cloud_paired: "Jumelé",
      failed: "Échec",
    },
    paired: {
      title: { one: "%{success} appareil jumelé", other: "%{success} appareils jumelés" },
      subtitle: { one: "Votre appareil est jumelé!", other: "Les %{success} appareils sont jumelés!" },
      subtitleWithFailures: {
        one: "Appareil jumelé : %{success}, échecs : %{failed}.",
        other: "Appareils jumelés : %{success}, échecs : %{failed}.",
      },
      continue: "Continuer",
    },
    name: {
      title: "Nommez vos appareils",
      subtitle: "Donnez à chaque appareil un nom qui dit où il est.",
      location: "Emplacement",
    },
    location: {
      subtitle: "Choisissez l’emplacement où ajouter vos appareils.",
    },
    motionDefaults: {
      title: "Quand un mouvement est détecté",
      subtitle: "Choisissez ce que font vos caméras. Vous pourrez le changer plus tard pour chacune.",
      devicesSubtitle: "Choisissez ce que font vos appareils. Vous pourrez le changer plus tard pour chacun.",
      recordTitle: "Enregistrer une vidéo",
      recordSubtitle: "Garder une vidéo de ce qui s’est passé.",
      notifyTitle: "M’avertir",
      notifySubtitle: "Envoyer une notification à votre téléphone.",
    },
    ready: {
      title: "Vos appareils sont prêts!",
      subtitle: "Vous pouvez maintenant les contrôler de partout.",
      done: "Terminé",
      pairMore: "Jumeler d’autres appareils",
    },
  },
  addDevices: {
    pageHeader: "Ajouter des appareils",
    pageTitle: "Préparez le jumelage",
    pageSubTitle: "Quel appareil voulez-vous ajouter?",
    modelViewText: "Choisissez votre modèle.",
    noOptionsTitle: "Aucun appareil offert",
    wifiListItemSubtitle: "Votre appareil utilisera ce réseau Wi-Fi :",
    addANetwork: "Ajouter un réseau",
    categories: {
      camera: "Caméras",
      window_camera: "Caméras de fenêtre",
      light: "Éclairage",
      bulb: "Éclairage",
      plug: "Prises",
      power_strip: "Prises",
      switch: "Interrupteurs",
      chime: "Carillons",
      doorbell: "Sonnettes vidéo",
      floodlight: "Caméras à projecteur",
      garage_door_controller: "Appareils ménagers",
      garage_door: "Appareils ménagers",
      light_strip: "Bandes à DEL",
      appliance: "Appareils ménagers",
      humidifier: "Appareils ménagers",
      diffuser: "Appareils ménagers",
      air_purifier: "Appareils ménagers",
      sensor: "Capteurs",
      health: "Santé",
      gateway: "Passerelles",
      pet_camera: "Caméras pour animaux",
      pet: "Animaux",
      thermostat: "Capteurs",
      outdoor_camera: "Caméras",
      babymonitor_camera: "Caméras",
      pet_feeder: "Animaux",
      pet_fountain: "Animaux",
      bluetooth_gateway: "Passerelles",
      door_window: "Capteurs d’ouverture",
      emergency_sensor: "Détecteurs de fumée et de CO",
      recorder: "Enregistreurs vidéo",
      siren: "Sirènes",
      smart_health: "Santé",
      solar_light: "Lampes solaires",
      water_flood: "Détecteurs de fuite d’eau",
    },
  },
  nearbyDeviceDetectedModal: {
    title: "Appareil trouvé près de vous",
    message: "On dirait que vous avez un nouvel appareil. Voulez-vous le jumeler maintenant?",
    dismiss: "Ignorer",
    showMe: "Voir",
  },
  getHalvoApp: {
    lightStripConfirmationTitle: "Confirmez que vous voulez jumeler le modèle QN-%{device}.",
    cameraConfirmationTitle: "Confirmez que vous voulez jumeler le modèle QN-%{device}.",
    pairingConfirmationBody: "Le numéro de modèle se trouve sur l’appareil ou sur sa boîte.",
    confirm: "Confirmer",
    differentDevice: "Autre appareil",
    getHalvoAppHeader: "Obtenir l’application Quenmor Smart",
    supportedDevicesButton: "Appareils compatibles",
    getHalvoAppButton: "Obtenir Quenmor Smart",
    mainBodyText: "Cet appareil fonctionne avec l’application Quenmor Smart.",
    secondaryBodyText:
      "Téléchargez l’application et connectez-vous avec votre courriel et votre mot de passe habituels pour ajouter votre appareil.",
    differentDeviceMenuText: "J’ai un autre appareil",
  },
  supportedDevices: {
    title: "Appareils compatibles",
    getHalvoAppButton: "Obtenir Quenmor Smart",
    indoorCamera: {
      title: "Caméra intérieure",
      text: "Pour toutes les pièces de la maison.",
    },
    outdoorCamera: {
      title: "Caméra extérieure",
      text: "À l’épreuve des intempéries, pour la porte, la cour ou l’entrée.",
    },
    tiltCamera: {
      title: "Caméra orientable",
      text: "Pivote pour montrer toute la pièce.",
    },
    bulb: {
      title: "Ampoule",
      text: "Lumière blanche et de couleur.",
    },
    led: {
      title: "Bande à DEL",
      text: "Des effets de lumière pour les étagères, les bureaux et les écrans.",
    },
    plug: {
      title: "Prise intelligente",
      text: "Allume et éteint vos lampes et petits appareils.",
    },
  },
};
