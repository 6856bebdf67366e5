/**
 * Holds the English texts for adding devices, from permissions and Wi-Fi to naming, bulk pairing
 * and mounting cameras, as plain data grouped by screen or step. Keep each %{name} marker intact
 * when rewording, since values are matched by that name: foundCount 3 and totalCount 4 give
 * "Cameras found: 3 of 4". Groups with `one` and `other` hold singular and plural forms, so change
 * both together. Numbered items enumerate in ascending order before string keys, so "?" comes
 * after 1 to 3 wherever it's written. Some permission texts appear both there and under named
 * groups such as `bluetooth`; edit both copies.
 */
export const pairing = {
  pairingPermissions: {
    getReadyToPairHeader: "Get ready to pair",
    pageTitle: "Let's get ready to pair",
    firstTimePairing:
      "To find and set up your devices, the app needs a few permissions and a suitable Wi-Fi network.",
    pageSubTitle: "To find and set up your devices, the app needs a few permissions.",
    learnMore: " Learn more",
    locationDisabled:
      "Location sharing is currently turned off on your phone. Please activate it to add devices.",
    bluetoothDisabled:
      "Bluetooth sharing is currently turned off on your phone. Please activate it to add devices.",
    localNetworkDisabled:
      "Local network sharing is currently turned off on your phone. Please activate it to add devices.",
    allPermissionsDisabled:
      "Location, Bluetooth and local network sharing are currently turned off on your phone. Please activate them to add devices.",
    twoPermissionsDisabled:
      "%{permission1} and %{permission2} sharing are currently turned off on your phone. Please activate both to add devices.",
    change: "Change",
    okay: "Okay",
    pairingPageHeader: "Pairing",
    bluetoothTitle: "Bluetooth",
    locationTitle: "location",
    localNetworkTitle: "local network",
    locationPermissionDisabled:
      "Location services are currently turned off on your phone. Please activate them to add devices.",
    appPermissionDisabled: "The app does not have access to your location. Please allow it to add devices.",
    pairingPermissionsItems: {
      1: {
        title: "Turn on Bluetooth",
        subtitle: "Bluetooth is used to find devices near you.",
      },
      2: {
        title: "Allow local network access",
        subtitle: "This lets the app connect to devices on your Wi-Fi network.",
      },
      3: {
        title: "Allow location access",
        subtitle: "Your location is needed to read the name of your Wi-Fi network.",
      },
      "?": {
        title: "Need help?",
        subtitle:
          "You can find pairing guides and our contact details under Contact support in your account.",
      },
    },
    location: {
      title: "Allow location access",
      subtitle: "Your location is needed to read the name of your Wi-Fi network.",
    },
    bluetooth: {
      title: "Turn on Bluetooth",
      subtitle: "Bluetooth is used to find devices near you.",
    },
    localNetwork: {
      title: "Allow local network access",
      subtitle: "This lets the app connect to devices on your Wi-Fi network.",
    },
    wifi: {
      title: "Connect to a 2.4 GHz network",
      subtitle:
        "Your phone should be on a %{network24Wifi} Wi-Fi network. Most devices do not support %{network5First}. If your router offers both, choose the %{network24Final} network instead of the %{network5Second} one.",
    },
    help: {
      title: "Need help?",
      subtitle: "You can find pairing guides and our contact details under Contact support in your account.",
    },
    permissionInfo: {
      locationTitle: "Please give access to your location",
      bluetoothTitle: "Please give access to Bluetooth",
      localNetworkTitle: "Please give access to your local network",
      locationInfo: {
        line1:
          "Your location is needed to read the name of your Wi-Fi network and connect your device to it.",
        line2: "This is an %{osCompany} security measure for apps utilizing Wi-Fi network information.",
        line3:
          'Please select "Allow" when prompted or on this page (this will take you to the %{osType} app settings).',
      },
      bluetoothInfo: {
        line1: "Bluetooth is used to find devices near you and send them your Wi-Fi details.",
        line2:
          'Please select "Allow" when prompted or on this page (this will take you to the %{osType} app settings).',
      },
      localNetworkInfo: {
        line1: "%{brandName} needs access to your local network to connect to your devices.",
        line2: "This is an %{osCompany} security measure for apps utilizing Wi-Fi network information.",
        line3: 'Please turn on "Local Network" on the next page.',
      },
      appPermissions: {
        title: "App permissions",
        message:
          "Allow these permissions to get the most out of the app. You can change them at any time in your phone settings.",
        primaryText: "Okay",
        notification: {
          title: "Allow %{brandName} to send notifications",
          subtitle: "Find out right away when something happens at home.",
          overlay: {
            title: "Please allow notifications",
            message1:
              "Without notifications, you won't know when motion is detected or when someone is at your door.",
            message2: 'Please select "Allow" in your phone settings.',
            primaryText: "Change",
          },
        },
        bluetooth: {
          title: "Turn on Bluetooth",
          subtitle: "Find and set up devices near you.",
          overlay: {
            title: "Please give access to Bluetooth",
            message1: "Without Bluetooth, the app can't find devices near you.",
            message2: 'Please select "Allow" in your phone settings.',
            primaryText: "Change",
          },
        },
      },
    },
  },
  pairingInstructions: {
    checkLightPattern: "Check the light on your device",
    lightPatternDesc: "The way the light flashes tells you if the device is ready to pair.",
    quicklyFlashing: "Flashing quickly",
    slowlyFlashing: "Flashing slowly",
    needHelp: "Need help?",
    help: "Help",
  },
  pairingAssignLocation: {
    header: "Location",
    title: "Where is this device?",
    subtitle: "Choose the location you want to add it to.",
    addNewLocation: "Add a new location",
    updateErrorTitle: "Error saving changes",
    updateError: "Sorry, we are unable to save your changes at this time. Please try again later.",
    okay: "Okay",
    next: "Next",
  },
  pairing: {
    addDevice: {
      pageName: "Add device",
      title: "Power on your recorder",
      messageWithEthernetCable: "Plug in the recorder and connect it to your router with the Ethernet cable.",
      primaryText: "Continue",
      deviceFound: {
        title: "%{category} found",
        message: "%{model} %{category}",
        secondMessage: "Would you like to add it to your account?",
      },
    },
    installSystemStepsIntroduction: {
      pageName: "Install system",
      subName: "Introduction",
      title: "Install your system in three steps",
      primaryText: "Continue",
      secondaryText: "Later",
      step1: {
        title: "Connect the recorder",
        subtitle: "Connect it to your router and add it to your account.",
      },
      step2: {
        title: "Set up the cameras",
        subtitle: "Plug them in and check that they show a picture.",
      },
      step3: {
        title: "Mount the cameras",
        subtitle: "Find the best spot for each camera and give it a name.",
      },
    },
    unableToPairDvr: {
      pageName: "Add device",
      title: "Unable to pair recorder",
      message: "Check these steps and try again.",
      primaryText: "Try again",
      secondaryText: "Exit pairing",
      step1: {
        title: "Check the power",
        subtitle: "Make sure the recorder is plugged in and turned on.",
      },
      step2: {
        title: "Check the cable",
        subtitle: "Make sure the Ethernet cable is connected to the recorder and your router.",
      },
      step3: {
        title: "Check your network",
        subtitle: "Make sure your phone and the recorder are on the same network.",
      },
    },
    installSystemStepsEthernetConnection: {
      pageName: "Install system",
      subName: "Ethernet connection",
      title: "Connect the recorder to your router",
      message:
        "Use the Ethernet cable to connect the recorder to the internet and view your cameras from anywhere.",
      primaryText: "Use Ethernet connection",
      secondaryText: "Keep device offline",
    },
    installSystemStepsEthernetConnectionOffline: {
      pageName: "Install system",
      subName: "Offline use",
      message1:
        "Without an internet connection, the recorder still records videos, but you can only watch them on a connected screen.",
      message2: "To view your cameras in the app, connect the recorder to your router.",
      primaryText: "Connect to the internet",
      secondaryText: "Keep device offline",
    },
    addingRecorderToAccount: {
      pageName: "Install system",
      subName: "Adding recorder",
      title: "Adding the recorder to your account",
      message: "This should take a few seconds. Please keep the app open.",
    },
    recorderAdded: {
      pageName: "Install system",
      subName: "Recorder added",
      title: "%{deviceName} added",
      message: "Your recorder is ready. Next, let's set up your cameras.",
      primaryText: "Set up cameras",
    },
    setupCameras: {
      status: { available: "Available", connecting: "Connecting", "not-connected": "Not connected" },
      header: {
        title: "Install system",
        subtitle: "Set up cameras",
      },
      instructions: {
        title: "Let's set up your cameras",
        watchVideo: "Watch video",
        items: {
          1: {
            title: "Unpack the cameras",
            content: "Keep all cameras close to the recorder for now. You will mount them later.",
          },
          2: {
            title: "Connect the cables",
            content: "Connect each camera to the recorder with one of the camera cables.",
          },
          3: {
            title: "Plug in the power",
            content: "Connect the cameras to the power adapter and plug it in.",
          },
          4: {
            title: "Wait for the cameras",
            content: "It can take a minute until all cameras show a picture.",
          },
        },
      },
      fixing: {
        title: "Camera missing?",
        subTitle: "Check these steps if one of your cameras does not show a picture.",
        visitSupport: "Visit support",
        items: {
          1: {
            title: "Check the power",
            content: "Make sure the camera is connected to the power adapter and the adapter is plugged in.",
          },
          2: {
            title: "Check the cable",
            content: "Make sure both ends of the camera cable are firmly connected.",
          },
          3: {
            title: "Try another cable",
            content: "Use the cable of a camera that works to find out if the cable is the problem.",
          },
          4: {
            title: "Try another channel",
            content: "Connect the camera to a different channel of the recorder.",
          },
          5: {
            title: "Check the lens",
            content: "Remove the protective film and make sure nothing covers the lens.",
          },
          6: {
            title: "Restart the recorder",
            content: "Unplug the recorder, wait 10 seconds and plug it in again.",
          },
        },
      },
      tips: {
        title: "Tips for mounting",
        subTitle: "A good spot makes all the difference.",
        howToMountYourDevice: "How to mount your device",
        gotIt: "Got it",
        items: {
          1: {
            title: "Mount it high",
            content: "Mount the camera 8 to 10 feet above the ground and tilt it down slightly.",
          },
          2: {
            title: "Avoid bright light",
            content: "Don't point the camera at the sun, a lamp or a window.",
          },
          3: {
            title: "Keep it dry",
            content: "Choose a sheltered spot and keep the cable connections out of the rain.",
          },
        },
      },
      camerasFound: {
        title: "Cameras found: %{foundCount} of %{totalCount}",
        subtitle: "Check that all of your cameras show a picture.",
      },
      footer: {
        notAllCamerasDisplayed: "Not all cameras are displayed",
        allCamerasVisible: "All cameras are visible",
      },
      camerasInstalled: {
        title: "Cameras installed",
        subtitle: "Your system is ready. You can now view your cameras in the app.",
        footerAction: "Done",
      },
    },
    mountCameras: {
      title: "Mounting camera %{currentIndex} of %{totalCameras}",
      nameYourCamera: "Name your camera",
      header: {
        title: "Install system",
        subtitle: "Mount cameras",
      },
      content: {
        title: "Check image and signal",
        content:
          "Hold the camera where you want to mount it and check that you can see the whole area clearly.",
      },
      footer: {
        tipsForMounting: "Tips for mounting",
        looksGoodToMe: "Looks good to me",
      },
    },
    camerasFinalCheck: {
      title: "Final check",
      subtitle: "Tap a camera to check its image or change its name.",
      footer: {
        looksGood: "Looks good",
      },
    },
    additionalCamerasFound: {
      title: "More cameras found",
      content:
        "Looks like one or more cameras have been found by %{recorderName}. Consider setting them up and renaming them right away.",
      setUpNow: "Set up now",
    },
  },
  autoConnect: {
    androidTroubleConnecting:
      "Make sure your Wi-Fi is turned on, your %{deviceType} is in pairing mode and you allow the connection when your phone asks for it.",
    iosTroubleConnecting: "Make sure your Wi-Fi is turned on and that your %{deviceType} is in pairing mode.",
    connectingTitle: "Connecting to your device",
    connectingSubtitle_ios: 'When prompted, please select "Join" to connect to the device.',
    connectingSubtitle_android: "This should take a few seconds. Please keep the app open.",
    connectingSubtitle_android29: 'When prompted, please select the device and tap "Connect".',
    confirmingTitle: "Confirming the connection",
    confirmingSubtitle: "This should take a few seconds.\n\nPlease keep the app open.",
    exitPairing: "Exit pairing",
    tryAgain: "Try again",
    tryAlternativeMethod: "Try another method",
  },
  qrCodeScan: {
    title: "Scan the QR code",
    subtitle: "Hold the QR code about 6 inches in front of the camera lens until you hear a sound.",
    help: "Help",
    useAlternativeMethod: "Use another method",
    heardSound: "I heard a sound",
    code: "QR code for your device",
    failed: "The QR code couldn't be created.",
  },
  connectToDevice: {
    addingToAccountTitle: "Adding the device to your account",
    connectingTitle: "Connecting to your device",
    connectingSubtitle: "This should take a few seconds. Please keep the app open.",
  },
  connectToDeviceDvr: {
    headerText: "Install system",
    headerSubText: "Adding recorder",
    addingToAccountTitle: "Adding the recorder to your account",
    connectingSubtitle: "This should take a few seconds. Please keep the app open.",
  },
  updatingFirmware: {
    headerText: "Install system",
    headerSubText: "Updating firmware",
    title: "Updating firmware",
    subtitle:
      "It can take up to 10 minutes for the device to check for and update firmware. Do not power off the device or close the app during this process.",
  },
  devicePaired: {
    title: "Device paired!",
    subtitle: "Next, give your device a name.",
    continue: "Continue",
  },
  deviceReady: {
    title: "Your device is ready!",
    subtitle: "You can now control it from anywhere.",
    continue: "Continue",
    pairAnotherDevice: "Pair another device",
    upsell: {
      overlayTitle: "Plan limit reached",
      overlaySubtitle:
        "Your %{currentPlanName} plan supports %{currentPlanDeviceQuantity} cameras. Upgrade to %{upsellPlanName} to use up to %{upsellPlanDeviceQuantity} cameras.",
      overlaySubtitleUnlimited:
        "Your %{currentPlanName} plan supports %{currentPlanDeviceQuantity} cameras. Upgrade to %{upsellPlanName} to use as many cameras as you like.",
      sectionTitle: "Cameras on your plan",
      listItemSubtitle: "Last paired %{date}",
      primaryButton: "Upgrade to %{planName}",
      secondaryButton: "Manage devices",
    },
  },
  changePairingMode: {
    title: "Change pairing mode",
    subtitle: "Your device supports another way to pair. Reset the device before you continue.",
    sameModeTitle: "Reset your device",
    sameModeSubtitle: "There's no other way left to pair it. Reset the device, then try again.",
    stepsToResetDevice: "Steps to reset device",
  },
  unableToPair: {
    help: "Help",
    title: "Unable to pair",
    subtitle: "Make sure the device is in pairing mode and your Wi-Fi password is correct, then try again.",
    BTsubtitle: "Make sure the device is in pairing mode and close to your phone, then try again.",
    unsupported: "This version of the app can't pair devices this way.",
    tryAgain: "Try again",
    useAlternativeMethod: "Use another method",
    exitPairing: "Exit pairing?",
    exitPairingDesc: "Your device will not be added to your account.",
    exitPairingToldDesc:
      "Your device already knows your Wi-Fi network. If it can connect, it will still be added to your account.",
    exitPairingAgainDesc: "Your device stays in your account, but it may be offline until you pair it again.",
    exitPairingYes: "Exit",
    exitPairingNo: "Cancel",
    exit: "Exit",
  },
  welcomeHome: {
    pageSubTitle: "Your device is updating and will restart when it's done. This can take a few minutes.",
    pageTitle: "Welcome home!",
    okay: "Okay",
  },
  nameDevice: {
    title: "Name your device",
    name: "Name",
    cannedDeviceBackDoor: "Back Door",
    cannedDeviceDiningRoom: "Dining Room",
    cannedDeviceFrontDoor: "Front Door",
    cannedDeviceGarage: "Garage",
    cannedDeviceKitchen: "Kitchen",
    cannedDeviceLivingRoom: "Living Room",
    errorName: "Please enter a valid name",
    next: "Next",
    updateErrorTitle: "Error saving changes",
    updateError: "Sorry, we are unable to save your changes at this time. Please try again later.",
    okay: "Okay",
  },
  wifiCredentials: {
    connectToWifi: "Connect to Wi-Fi",
    verifyWifi: "Check your Wi-Fi network",
    verifyText:
      "Your phone should be on a %{network24WifiNetwork} network. Most devices do not support %{network5}. If your router offers both, avoid the %{network5Second} network.",
    verifySubText: "",
    title: "Enter your Wi-Fi password",
    subText:
      "Your device will use this network. Most devices need a %{network24} network and do not support %{network5}.",
    confirmTitle: "Confirm your Wi-Fi details",
    confirmSubText: "Is this the network you want your device to use?",
    changeTitle: "Change to a 2.4 GHz network",
    changeSubText:
      "Connect your phone to the network you want your device to use. Most devices need a %{network24} network and do not support %{network5}.",
    connectTitle: "Connect to Wi-Fi",
    selectWifiPlaceholder: "Select a network",
    wifiPasswordPlaceholder: "Wi-Fi password",
    rememberNetwork: "Remember this network",
    cancel: "Cancel",
    continue: "Continue",
    configuring: "Configuring...",
    configured: "Configured",
    unsecureNetworkQuestion: "Is your network unsecured?",
    unsecureNetworkDesc: "You did not enter a password. Only continue if your network does not need one.",
    warning5GNetwork: "Confirm your device supports 5 GHz before using this network.",
    wifiChanged: "Wi-Fi network changed",
    wifiChangedMessage:
      'You were connected to "%{expected}" but are now on "%{current}". Devices need to be on the same network to pair.',
    updateWifi: "Update Wi-Fi",
    continueAnyway: "Continue anyway",
  },
  noDeviceFound: {
    title: "No device found",
    subtitle: "Make sure Bluetooth is on and the device is in pairing mode, close to your phone.",
    useAlternativeMethod: "Use another method",
    tryAgain: "Try again",
  },
  bluetoothScan: {
    title: "Looking for devices",
    subtitle: "Keep your phone close to the device.",
    addManually: "Add manually",
  },
  devicesFound: {
    headerTitle: "Nearby devices",
    otherKind: "Choose another kind",
    titlePlural: "%{n} devices found",
    titleSingle: "1 device found",
    selectDevice: "Select the device you want to pair.",
    notTheDevice: "Not the device you are looking for?",
    pairAll: "Pair %{count} %{type}",
    pairAllDevices: "Pair All %{count} Devices",
  },
  bulkPairing: {
    connecting: {
      header: "Pairing",
      title: "Pairing %{count} devices",
      subtitle: "This can take a few minutes. Please keep the app open.",
    },
    status: {
      pending: "Waiting",
      ble_writing: "Connecting...",
      ble_written: "Adding to your account...",
      cloud_paired: "Paired",
      failed: "Failed",
    },
    paired: {
      title: { one: "%{success} device paired", other: "%{success} devices paired" },
      subtitle: {
        one: "Your device paired successfully!",
        other: "All %{success} devices paired successfully!",
      },
      subtitleWithFailures: {
        one: "%{success} device paired, %{failed} failed.",
        other: "%{success} devices paired, %{failed} failed.",
      },
      continue: "Continue",
    },
    name: {
      title: "Name your devices",
      subtitle: "Give each device a name that tells you where it is.",
      location: "Location",
    },
    location: {
      subtitle: "Choose the location you want to add your devices to.",
    },
    motionDefaults: {
      title: "When motion is detected",
      subtitle: "Choose what your cameras do. You can change this later for each camera.",
      devicesSubtitle: "Choose what your devices do. You can change this later for each device.",
      recordTitle: "Record a video",
      recordSubtitle: "Save a video of what happened.",
      notifyTitle: "Notify me",
      notifySubtitle: "Send a notification to your phone.",
    },
    ready: {
      title: "Your devices are ready!",
      subtitle: "You can now control them from anywhere.",
      done: "Done",
      pairMore: "Pair more devices",
    },
  },
  addDevices: {
    pageHeader: "Add devices",
    pageTitle: "Get ready to pair",
    pageSubTitle: "Which device do you want to add?",
    modelViewText: "Select your model.",
    noOptionsTitle: "No devices available",
    wifiListItemSubtitle: "Your device will use this Wi-Fi network:",
    addANetwork: "Add a network",
    categories: {
      camera: "Smart Camera",
      window_camera: "Window Camera",
      light: "Smart Lighting",
      bulb: "Smart Lighting",
      plug: "Smart Power",
      power_strip: "Smart Power",
      switch: "Smart Switch",
      chime: "Smart Chime",
      doorbell: "Doorbell Camera",
      floodlight: "Floodlight Camera",
      garage_door_controller: "Smart Appliances",
      garage_door: "Smart Appliances",
      light_strip: "Smart LED Strip",
      appliance: "Smart Appliances",
      humidifier: "Smart Appliances",
      diffuser: "Smart Appliances",
      air_purifier: "Smart Appliances",
      sensor: "Smart Sensor",
      health: "Smart Health",
      gateway: "Smart Gateway",
      pet_camera: "Smart pet camera",
      pet: "Smart Pet",
      thermostat: "Smart Sensor",
      outdoor_camera: "Smart Camera",
      babymonitor_camera: "Smart Camera",
      pet_feeder: "Smart Pet",
      pet_fountain: "Smart Pet",
      bluetooth_gateway: "Smart Gateway",
      door_window: "Door or Window Sensor",
      emergency_sensor: "Smoke and CO Alarm",
      recorder: "Video Recorder",
      siren: "Smart Siren",
      smart_health: "Smart Health",
      solar_light: "Solar Lighting",
      water_flood: "Water Leak Sensor",
    },
  },
  nearbyDeviceDetectedModal: {
    title: "Device found nearby",
    message: "Looks like you have a new device. Would you like to pair it now?",
    dismiss: "Dismiss",
    showMe: "Show me",
  },
  getHalvoApp: {
    lightStripConfirmationTitle: "Please confirm you want to pair model QN-%{device}.",
    cameraConfirmationTitle: "Please confirm you want to pair model QN-%{device}.",
    pairingConfirmationBody: "You can find the model number on the device or its box.",
    confirm: "Confirm",
    differentDevice: "Different device",
    getHalvoAppHeader: "Get the Quenmor Smart app",
    supportedDevicesButton: "Supported devices",
    getHalvoAppButton: "Get the Quenmor Smart app",
    mainBodyText: "This device works with the Quenmor Smart app.",
    secondaryBodyText:
      "Download the app and sign in with your existing email and password to add your device.",
    differentDeviceMenuText: "I have a different device",
  },
  supportedDevices: {
    title: "Supported devices",
    getHalvoAppButton: "Get the Quenmor Smart app",
    indoorCamera: {
      title: "Indoor camera",
      text: "For any room of your home.",
    },
    outdoorCamera: {
      title: "Outdoor camera",
      text: "Weatherproof, for your door, yard or driveway.",
    },
    tiltCamera: {
      title: "Pan & tilt camera",
      text: "Turns to see the whole room.",
    },
    bulb: {
      title: "Bulb",
      text: "White and color light.",
    },
    led: {
      title: "LED strip",
      text: "Light effects for shelves, desks and screens.",
    },
    plug: {
      title: "Plug",
      text: "Turns your lamps and small appliances on and off.",
    },
  },
};
