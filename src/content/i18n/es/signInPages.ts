/*
 * Holds the Spanish wording around signing in: resetting a password, confirming an email address,
 * two-step verification, the first-run welcome and the notice that forces an update. The object
 * contains only strings, grouped by screen or flow, and the code that reads it chooses the key and
 * fills in the %{...} marks. Error texts sit beside the normal texts of the same flow, so one
 * group covers both outcomes. Code entry is worded separately for email confirmation and for
 * two-step verification, so a change to one usually needs a look at the other. The English import
 * is a type and is gone at run time.
 */
import type { signInPages as english } from "../en/signInPages";
import type { Translation } from "../keys";

/**
 * Some sentences are split around a value: modalMessagePart1 ends in a space and modalMessagePart2
 * starts with a full stop, so the address fits between them; trimming either would break the
 * joined sentence. The password rules take their limit from n, so n = 8 in minLength gives "al
 * menos 8 caracteres". The verifyEmail texts take their waiting time from %{minutes}, while those
 * under mfa.errors have 10 minutes written in and must be edited by hand if that time changes. For
 * two-step verification, the EMAIL text needs %{method}, but the PHONE text takes no value. Only
 * the first and last welcome slides carry a button text.
 */
export const signInPages: Translation<typeof english> = {
  forgotPassword: {
    forgotPassword: "Restablecer contraseña",
    forgotPasswordSubtitle:
      "Ingrese el correo de su cuenta y le enviaremos un enlace para restablecer su contraseña.",
    resetPassword: "Restablecer contraseña",
    emailResent: "Correo reenviado",
    emailResentSubtitle: "Le enviamos otro correo con un enlace para restablecer su contraseña.",
    resendEmail: "Reenviar correo",
    checkYourEmail: "Revise su correo",
    weSentARecoveryLink:
      "Si hay una cuenta asociada a %{email}, recibirá un correo con un enlace para restablecer su contraseña.\n\nPuede tardar unos minutos en llegar.",
    returnToSignIn: "Volver a iniciar sesión",
    resetPasswordError: "Lo sentimos, no se pudo restablecer su contraseña. Inténtelo más tarde.",
    errorSendingForgotPasswordEmailTitle: "No se pudo enviar el correo",
    errorSendingForgotPasswordEmailDetails:
      "Lo sentimos, no se pudo enviar el correo para restablecer su contraseña. Inténtelo más tarde.",
    errorSendingForgotPasswordOfflineDetails:
      "No hay conexión a internet. Revise su conexión e inténtelo de nuevo.",
  },
  passwordReset: {
    passwordReset: "Restablecer contraseña",
    passwordResetSubtitle: "Elija una contraseña nueva para su cuenta.",
    password: "Contraseña nueva",
    confirmPassword: "Confirme la contraseña nueva",
  },
  passwordValidation: {
    lowercaseChar: "Debe tener una letra minúscula",
    uppercaseChar: "Debe tener una letra mayúscula",
    specialChars: "Debe tener un símbolo o carácter especial",
    number: "Debe tener un número",
    maxLength: "La contraseña debe tener %{n} caracteres como máximo",
    minLength: "La contraseña debe tener al menos %{n} caracteres",
  },
  verifyEmail: {
    checkEmail: "Revise su correo",
    emailCodeSent:
      "Le enviamos un código a su correo: %{email}. Ingrese aquí el código de verificación para activar su cuenta.",
    emailLinkSent: "Enviamos un correo a %{email} para verificar su cuenta.",
    resendEmail: "Reenviar correo",
    returnToSignIn: "Volver a iniciar sesión",
    headerTitle: "Verifique su correo",
    resendError: "Lo sentimos, no se pudo reenviar el correo. Inténtelo más tarde.",
    accountCreated: "Cuenta creada",
    confirmed: "Correo confirmado",
    confirmedSubtitle: "Su correo está verificado y su cuenta está lista.",
    tooManyVerificationCodesTitle: "Demasiados códigos",
    tooManyVerificationCodesDetails:
      "Revise su correo (también la carpeta de spam) o espere %{minutes} minutos antes de pedir otro código.",
    activated: "¡Cuenta activada!",
    continue: "Continuar",
    verificationCodeSent: "Código de verificación enviado",
    codeSentToMethod: "Código de verificación enviado a %{method}",
    wrongVerificationCodeTitle: "Código incorrecto",
    wrongVerificationCodeDetails:
      "Revise el código que enviamos a \n%{email}. \nSi lo necesita, puede pedir otro código.",
    expiredVerificationCodeTitle: "El código venció",
    expiredVerificationCodeDetails:
      "Los códigos de verificación valen solo %{minutes} minutos y también vencen cuando pide uno nuevo. Si lo necesita, puede pedir otro código.",
    verifyError: "Lo sentimos, no se pudo verificar su correo. Inténtelo más tarde.",
    createAnAccount: "Crear una cuenta",
    enterCode: "Ingrese el código",
    modalMessagePart1: "Enviamos un código a ",
    modalMessagePart2: ". Ingréselo en la siguiente pantalla.",
    messageEmail: "%{email}",
    enterMessagePart1: "Enviamos un código a ",
    enterMessagePart2: ". Ingrese aquí el código de verificación.",
    next: "Siguiente",
    verifying: "Verificando...",
    unknownError: "No se pudo iniciar sesión",
    loginErrorMessage: "Su cuenta está lista, pero no se pudo iniciar sesión. Inicie sesión de nuevo.",
    tooManyCodesLockoutAction: "Volver a iniciar sesión",
    cancel: "Cancelar",
  },
  mfa: {
    twoStepVerification: "Verificación en dos pasos",
    enabled: "Activada",
    disabled: "Desactivada",
    mobilePhoneNumber: "Número de celular",
    updatePhoneNumber: "Cambiar número",
    turnOffTwoStepVerification: "Desactivar la verificación en dos pasos",
    turnOffTwoStepAlert: "¿Desactivar la verificación en dos pasos?",
    turnOffTwoStepAlertActionDesc:
      "Su cuenta será menos segura. Solo necesitará su contraseña para iniciar sesión.",
    turnOffTwoStepAction: "Desactivar",
    turnOffTwoStepCancel: "Cancelar",
    learnMore: "Saber más",
    twoStepUpdated: "¡Todo listo!",
    twoStepUpdatedBody: "Cada vez que inicie sesión, le enviaremos un código para verificar que es usted.",
    twoStepActivatedBody: "La verificación en dos pasos ya está activada. ",
    done: "Listo",
    continue: "Continuar",
    youHaveTwoStepVerificationEnabled: {
      PHONE:
        "Tiene activada la verificación en dos pasos. Cuando inicie sesión, enviaremos un código a su celular para verificar que es usted.",
      EMAIL:
        "Tiene activada la verificación en dos pasos. Cuando inicie sesión, enviaremos un código a %{method} para verificar que es usted.",
    },
    errors: {
      wrongCode: "Código incorrecto",
      confirmCodeMessage: "Revise el código que le enviamos. Si lo necesita, puede pedir otro código.",
      expiredCode: "El código venció",
      expiredCodeMessage:
        "Los códigos de verificación valen solo 10 minutos. Si lo necesita, puede pedir otro código.",
      tooManyCodes: "Demasiados códigos",
      tooManyCodesMessage:
        "Pidió demasiados códigos de verificación. Espere 10 minutos e inténtelo de nuevo.",
      unableToSignIn: "No se pudo iniciar sesión",
      unableToSignInMessage: "Lo sentimos, no se pudo iniciar sesión. Inténtelo más tarde.",
      failedToOpenLink: "Lo sentimos, no se pudo abrir el enlace. Inténtelo más tarde.",
    },
  },
  applicationOnboard: {
    allowNotifications: "Entérese de todo",
    allowNotificationsDesc: "Permita las notificaciones para saber al instante cuando pase algo en casa.",
    allowNotificationsPromptTitle: "“%{brand}” quiere enviarle notificaciones",
    allowNotificationsPromptSubtitle:
      "Las notificaciones pueden incluir alertas, sonidos y globos en los íconos. Puede cambiarlas en Ajustes.",
    allowNotificationsPromptConfirm: "Permitir",
    allowNotificationsPromptCancel: "No permitir",
    allowBluetoothPromptTitle: "“%{brand}” quiere usar Bluetooth",
    allowBluetoothPromptSubtitle:
      "El Bluetooth sirve para encontrar y configurar los dispositivos que tiene cerca.",
    allowBluetoothPromptCancel: "No permitir",
    welcomeToBrand: "¡Le damos la bienvenida a %{brand}!",
    mfaSuccess: "La verificación en dos pasos está lista.",
    deviceSetupActionDesc:
      "Su cuenta está lista. Configure su primer dispositivo para empezar a controlar su hogar.",
    deviceSetupAction: "Configurar mi primer dispositivo",
    deviceSetupActionSkip: "Agregar más tarde",
  },
  welcomeCarousel: {
    slide1: {
      title: "¡Le damos la bienvenida a la nueva aplicación de %{brand}!",
      subtitle: "Todo lo de su hogar, en un solo lugar.",
      button: "Siguiente",
    },
    slide2: {
      title: "Su hogar de un vistazo",
      subtitle:
        "Vea y controle sus dispositivos favoritos desde el panel. Ordene los mosaicos como más le guste.",
    },
    slide3: {
      title: "Control total",
      subtitle: "Abra un dispositivo para ver sus controles, temporizadores y ajustes.",
    },
    slide4: {
      title: "No se pierda nada",
      subtitle: "Revise lo que pasó en casa, con fotos y videos de sus cámaras.",
    },
    slide5: {
      title: "Aproveche más funciones",
      subtitle: "Con un plan tiene historial de videos, detección inteligente y más.",
    },
    slide6: {
      title: "Y hay más",
      subtitle: "Cree automatizaciones y escenas, comparta su hogar y pida ayuda cuando la necesite.",
      button: "Listo",
    },
  },
  frequentlyAskedQuestions: {
    header: "Preguntas frecuentes",
    error: "Lo sentimos, no se pudieron abrir las preguntas frecuentes.",
  },
  forceUpdate: {
    updateRequired: "Actualice la aplicación",
    updateRequiredDesc:
      "Hay una versión nueva de la aplicación de %{brandName} y la necesita para continuar. Actualice la aplicación para usar las funciones nuevas y mejoradas.",
    update: "Actualizar",
    updateRequiredExt: "Descargue la aplicación de %{brandName}",
    updateRequiredDescExt:
      "Nuestra antigua aplicación para cámaras ya no está disponible. Descargue la aplicación de %{brandName} e inicie sesión con su mismo correo y contraseña.",
    updateExt: "Obtener %{brandName}",
  },
};
