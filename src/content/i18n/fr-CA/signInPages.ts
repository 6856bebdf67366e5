/*
 * Holds the Canadian French wording for the screens around signing in, from a forgotten password
 * and email verification to two-step verification, onboarding and a required update. The English
 * table is imported as a type alone, so it lends its shape to the compiler and adds nothing at run
 * time. Texts are plain strings grouped by screen, and a marker such as %{email} keeps a place for
 * a value that is known when the text is shown. The compiler checks the names, while agreement of
 * the markers and French spacing are matters for the tests of the French table.
 */
import type { signInPages as english } from "../en/signInPages";
import type { Translation } from "../keys";

/**
 * The annotation makes a missing or misspelt name a compile error, but to it each text is just a
 * string, so a lost %{email} would still compile. Spaces before : ; ! ? and inside « » must be
 * non-breaking and apostrophes curly, as the test of the French texts rejects the ordinary ones.
 * The first halves of the two-part messages end in a space and the second halves start with a full
 * stop, so a value fits between them. The texts under mfa spell out 10 minutes, whereas
 * verifyEmail takes %{minutes}; a new duration has to be written into the former by hand.
 */
export const signInPages: Translation<typeof english> = {
  forgotPassword: {
    forgotPassword: "Mot de passe oublié",
    forgotPasswordSubtitle:
      "Entrez le courriel de votre compte et nous vous enverrons un lien pour réinitialiser votre mot de passe.",
    resetPassword: "Réinitialiser",
    emailResent: "Courriel renvoyé",
    emailResentSubtitle:
      "Nous vous avons envoyé un autre courriel avec un lien pour réinitialiser votre mot de passe.",
    resendEmail: "Renvoyer le courriel",
    checkYourEmail: "Consultez vos courriels",
    weSentARecoveryLink:
      "Si un compte est associé à %{email}, vous recevrez un courriel avec un lien pour réinitialiser votre mot de passe.\n\nIl peut prendre quelques minutes à arriver.",
    returnToSignIn: "Retour à la connexion",
    resetPasswordError: "Impossible de réinitialiser votre mot de passe. Réessayez plus tard.",
    errorSendingForgotPasswordEmailTitle: "Impossible d’envoyer le courriel",
    errorSendingForgotPasswordEmailDetails:
      "Un problème est survenu à l’envoi du courriel de réinitialisation. Réessayez plus tard.",
    errorSendingForgotPasswordOfflineDetails:
      "Pas de connexion Internet. Vérifiez votre connexion et réessayez.",
  },
  passwordReset: {
    passwordReset: "Réinitialiser le mot de passe",
    passwordResetSubtitle: "Choisissez un nouveau mot de passe pour votre compte.",
    password: "Nouveau mot de passe",
    confirmPassword: "Confirmer le mot de passe",
  },
  passwordValidation: {
    lowercaseChar: "Doit contenir une minuscule",
    uppercaseChar: "Doit contenir une majuscule",
    specialChars: "Doit contenir un symbole ou un caractère spécial",
    number: "Doit contenir un chiffre",
    maxLength: "Doit compter au plus %{n} caractères",
    minLength: "Doit compter au moins %{n} caractères",
  },
  verifyEmail: {
    checkEmail: "Consultez vos courriels",
    emailCodeSent: "Nous avons envoyé un code à %{email}. Entrez-le ici pour activer votre compte.",
    emailLinkSent: "Un courriel a été envoyé à %{email} pour vérifier votre compte.",
    resendEmail: "Renvoyer le courriel",
    returnToSignIn: "Retour à la connexion",
    headerTitle: "Vérifiez votre adresse courriel",
    resendError: "Impossible de renvoyer le courriel. Réessayez plus tard.",
    accountCreated: "Compte créé",
    confirmed: "Courriel confirmé",
    confirmedSubtitle: "Votre courriel est vérifié et votre compte est prêt.",
    tooManyVerificationCodesTitle: "Trop de codes de vérification",
    tooManyVerificationCodesDetails:
      "Consultez vos courriels (y compris les indésirables) ou attendez %{minutes} minutes avant de demander un autre code.",
    activated: "Compte activé!",
    continue: "Continuer",
    verificationCodeSent: "Code de vérification envoyé",
    codeSentToMethod: "Code de vérification envoyé à %{method}",
    wrongVerificationCodeTitle: "Code de vérification incorrect",
    wrongVerificationCodeDetails:
      "Vérifiez le code envoyé à \n%{email}. \nAu besoin, vous pouvez en demander un autre.",
    expiredVerificationCodeTitle: "Code de vérification expiré",
    expiredVerificationCodeDetails:
      "Un code de vérification est valide pendant %{minutes} minutes et expire dès que vous en demandez un autre. Au besoin, demandez un nouveau code.",
    verifyError: "Impossible de vérifier votre adresse courriel. Réessayez plus tard.",
    createAnAccount: "Créer un compte",
    enterCode: "Entrez le code de vérification",
    modalMessagePart1: "Nous avons envoyé un code à ",
    modalMessagePart2: ". Entrez-le à l’écran suivant.",
    messageEmail: "%{email}",
    enterMessagePart1: "Nous avons envoyé un code à ",
    enterMessagePart2: ". Entrez-le ici.",
    next: "Suivant",
    verifying: "Vérification...",
    unknownError: "Connexion impossible",
    loginErrorMessage:
      "Votre compte est prêt, mais un problème est survenu à la connexion. Connectez-vous de nouveau.",
    tooManyCodesLockoutAction: "Retour à la connexion",
    cancel: "Annuler",
  },
  mfa: {
    twoStepVerification: "Vérification en deux étapes",
    enabled: "Activée",
    disabled: "Désactivée",
    mobilePhoneNumber: "Numéro de cellulaire",
    updatePhoneNumber: "Modifier le numéro",
    turnOffTwoStepVerification: "Désactiver la vérification en deux étapes",
    turnOffTwoStepAlert: "Désactiver la vérification en deux étapes?",
    turnOffTwoStepAlertActionDesc:
      "Votre compte sera moins protégé. Seul votre mot de passe sera demandé à la connexion.",
    turnOffTwoStepAction: "Désactiver",
    turnOffTwoStepCancel: "Annuler",
    learnMore: "En savoir plus",
    twoStepUpdated: "C’est fait!",
    twoStepUpdatedBody: "À chaque connexion, nous vous enverrons un code pour confirmer que c’est bien vous.",
    twoStepActivatedBody: "La vérification en deux étapes est maintenant activée. ",
    done: "Terminé",
    continue: "Continuer",
    youHaveTwoStepVerificationEnabled: {
      PHONE:
        "La vérification en deux étapes est activée. À la connexion, nous enverrons un code à votre cellulaire pour confirmer que c’est bien vous.",
      EMAIL:
        "La vérification en deux étapes est activée. À la connexion, nous enverrons un code à %{method} pour confirmer que c’est bien vous.",
    },
    errors: {
      wrongCode: "Code de vérification incorrect",
      confirmCodeMessage:
        "Vérifiez le code que nous vous avons envoyé. Au besoin, vous pouvez en demander un autre.",
      expiredCode: "Code de vérification expiré",
      expiredCodeMessage:
        "Un code de vérification est valide pendant 10 minutes. Au besoin, vous pouvez en demander un autre.",
      tooManyCodes: "Trop de codes de vérification",
      tooManyCodesMessage:
        "Vous avez demandé trop de codes de vérification. Attendez 10 minutes et réessayez.",
      unableToSignIn: "Connexion impossible",
      unableToSignInMessage: "Un problème est survenu à la connexion. Réessayez plus tard.",
      failedToOpenLink: "Impossible d’ouvrir le lien. Réessayez plus tard.",
    },
  },
  applicationOnboard: {
    allowNotifications: "Restez au courant",
    allowNotificationsDesc:
      "Autorisez les notifications pour savoir tout de suite ce qui se passe à la maison.",
    allowNotificationsPromptTitle: "« %{brand} » souhaite vous envoyer des notifications",
    allowNotificationsPromptSubtitle:
      "Les notifications peuvent comprendre des alertes, des sons et des pastilles d’icône. Vous pouvez les configurer dans Réglages.",
    allowNotificationsPromptConfirm: "Autoriser",
    allowNotificationsPromptCancel: "Refuser",
    allowBluetoothPromptTitle: "« %{brand} » souhaite utiliser Bluetooth",
    allowBluetoothPromptSubtitle: "Bluetooth sert à trouver et à configurer les appareils près de vous.",
    allowBluetoothPromptCancel: "Refuser",
    welcomeToBrand: "Bienvenue chez %{brand}!",
    mfaSuccess: "La vérification en deux étapes est configurée.",
    deviceSetupActionDesc:
      "Votre compte est prêt. Configurons votre premier appareil pour que vous puissiez contrôler votre maison.",
    deviceSetupAction: "Configurer mon premier appareil",
    deviceSetupActionSkip: "Plus tard",
  },
  welcomeCarousel: {
    slide1: {
      title: "Découvrez la toute nouvelle application %{brand}!",
      subtitle: "Toute votre maison, au même endroit.",
      button: "Suivant",
    },
    slide2: {
      title: "Votre maison en un coup d’œil",
      subtitle:
        "Voyez et contrôlez vos appareils favoris à partir du tableau de bord. Placez les tuiles à votre goût.",
    },
    slide3: {
      title: "Tout en main",
      subtitle: "Ouvrez un appareil pour voir ses commandes, ses minuteries et ses paramètres.",
    },
    slide4: {
      title: "Ne manquez rien",
      subtitle: "Revoyez ce qui s’est passé à la maison, avec les photos et les vidéos de vos caméras.",
    },
    slide5: {
      title: "Plus de fonctions",
      subtitle:
        "Profitez de l’historique vidéo, de la détection intelligente et plus encore avec un forfait.",
    },
    slide6: {
      title: "Et ce n’est pas tout",
      subtitle:
        "Créez des automatisations et des scènes, partagez votre maison et obtenez de l’aide au besoin.",
      button: "Terminé",
    },
  },
  frequentlyAskedQuestions: {
    header: "FAQ",
    error: "Impossible d’ouvrir la FAQ.",
  },
  forceUpdate: {
    updateRequired: "Mise à jour requise",
    updateRequiredDesc:
      "Une nouvelle version de l’application %{brandName} est requise pour continuer. Mettez l’application à jour pour profiter des nouveautés et des améliorations.",
    update: "Mettre à jour",
    updateRequiredExt: "Téléchargez l’application %{brandName}",
    updateRequiredDescExt:
      "Notre ancienne application pour caméras a été retirée. Téléchargez l’application %{brandName} et connectez-vous avec votre courriel et votre mot de passe habituels.",
    updateExt: "Obtenir %{brandName}",
  },
};
