/**
 * Lists at compile time which texts each area must supply. `Words` cuts a line at its first blank,
 * keeps the left part and recurses on the rest, so 'title text button' becomes 'title' | 'text' |
 * 'button'; `Texts` and `Groups` make that union the keys of a record. Words must be one blank
 * apart, since a doubled blank would add an empty key. `TextTree` nests these records by area, and
 * a text file checks its object with `satisfies TextTree[area]`, so a missing or surplus key is a
 * type error. Nothing here exists at run time.
 */
type Words<Line extends string> = Line extends `${infer First} ${infer Rest}` ? First | Words<Rest> : Line;

/** Texts under the keys that the line names. */
type Texts<Keys extends string> = Record<Words<Keys>, string>;

/** Groups with equal keys. */
type Groups<Keys extends string, Group> = Record<Words<Keys>, Group>;

/** What a drawer asks or explains. */
type Drawer = Texts<'title text button'>;

/** One paragraph, its bold runs emphasised; the runs bring their own blanks. */
export type TextRuns = { text: string; bold: boolean }[];

/**
 * The keys of the built-in texts, which stand in wherever a content document has none. Each area's texts have a file of
 * their own beside this one, so that only the area's screens load them.
 */
export interface TextTree {
  /**
   * `signupTexts` is checked against this branch. No key is optional, so a word added here makes
   * signup.ts fail to compile until the text is written there too.
   */
  signup: {
    /**
     * `Words` takes off 'next', then 'confirm', and ends at 'goToLogin', which has no blank left;
     * the result is a record with three string values.
     */
    common: Texts<'next confirm goToLogin'>;
    /**
     * `Groups` gives the three buttons the same four keys, so this step asks for 3 x 4 = 12 button
     * strings plus the 3 of the drawer.
     */
    step1: { quitRegistration: Drawer } & Groups<'button1 button2 button3', Texts<'title subTitle1 subTitle2 cta'>>;
    /**
     * Fields with exactly three errors and nothing else share the `Groups` at the end; the others
     * are written out because their keys differ.
     */
    step2: {
      /**
       * Two errors only, so this field can't join the `Groups` below, which would demand an
       * `error3`.
       */
      creditCard: Texts<'label error1 error2'>;
      /**
       * The drawer is joined with `&` because `Texts` makes each value a string; as a word in the
       * line, 'drawer' would be typed as a string too.
       */
      cvc2: Texts<'label error1 error2 error3'> & { drawer: Drawer };
      /**
       * The one error has no number here, so code that looks up `error1` for each field doesn't
       * compile for this one.
       */
      preregistrationCode: Texts<'label error tip'> & { drawer: Drawer };
    } & Groups<'expirationDate clientCode fiscalCode', Texts<'label error1 error2 error3'>>;
    /**
     * The step numbers are mere key names: `step4` comes right after `step2`, so they can't be
     * counted through in a loop.
     */
    step4: {
      username: Texts<'label error1 error2 error3 error4 error5 error6 error7'>;
      /**
       * Numbers are local to a field. `error4` is the maximum length here, while `error4` of the
       * password change in the profile asks for a lower-case letter.
       */
      password: Texts<'label error1 error2 error3 error4 error5'>;
    };
    completed: Texts<'text1 text2 text3 button'>;
  };
  recovery: { step1: { quitRecovery: Drawer; phoneNumber: Texts<'label error1 error2 error3'> } };
  login: {
    rivedoTokenIntro: Texts<'title screen1 screen2 screen3 button'>;
    /**
     * Its body is called `text1`, so `Drawer`, which requires `text`, wouldn't fit this one.
     */
    enrollmentPage: { drawer: Texts<'button title text1'> };
    rivedoTokenComplete: Texts<'text1 text2 text3 button button2'> & { drawer: Texts<'button title text1 text2'> };
    /**
     * A line of one word goes straight to the second branch of `Words` and gives the single key
     * `text`.
     */
    privacy: Texts<'text'>;
  };
  otp: Texts<'label mediumText error1 error2 error3 error4 cta'> & { drawer: Drawer };
  transactionHistory: {
    /**
     * The first three words of the title line apply to the whole header, and `doc` too; the back
     * label depends on the product and is read as `header.conto.backTitle`.
     */
    header: Texts<'title saldo fido doc'> & Groups<'carta conto contoDeposito', Texts<'backTitle'>>;
    details: {
      /**
       * 11 + 1 = 12 keys, the same as in `transactionDetails.carta`. One object serves both
       * branches, so a key added over there must be added here and to the history texts as well.
       */
      carta: Texts<'description date amount currencyAmount repayment rate tan taeg deze comm changeRepayment'> &
        Texts<'button'>;
      conto: Texts<'description amount reason date sender receiver tolvenaBtn'>;
    };
    list: Texts<'title modify'>;
    /**
     * Formats sit in a record of their own, so a format's name can serve directly as the key of
     * its label, as in `formats.pdf`.
     */
    download: Texts<'title confirmButton'> & { formats: Texts<'xlsx pdf'> };
    repayments: {
      /**
       * Strings and nested records share one level here: `header.title` and `header.loan.title`
       * are separate texts, and a string key called 'loan' or 'carta' would clash with the
       * records.
       */
      header: Texts<'title rate rateAmount repaymentMode repaymentMode2 repaymentModeValue1'> &
        Texts<'repaymentModeValue2 link'> & {
          carta: Texts<'backTitle'>;
          loan: Texts<'backTitle title missingRates nextRate expirationDate'>;
        };
      list: Texts<'title1 title2 viewAll'> & { loan: Texts<'button'> };
      details: Texts<'title titleSection'>;
    };
    /**
     * This `conto` belongs to the list and its chart; the texts for a single account movement are
     * under `details.conto`.
     */
    conto: { list: Texts<'notCounted'>; chart: Texts<'bigTitle subTitle revenue losses difference'> };
  };
  transactionDetails: {
    /**
     * transactionDetails.ts fills this with a reference to the history's card texts. Surplus keys
     * in that object pass, since TypeScript refuses them only in a fresh literal, but a key
     * missing from it is a type error.
     */
    carta: Texts<'description date amount currencyAmount repayment rate tan taeg deze comm changeRepayment'> &
      Texts<'button'>;
  };
  /**
   * The three lines merge into one flat record of 5 + 4 + 3 = 12 keys. `tolvena` has no 'Title'
   * ending as its neighbours do, so a key built by appending 'Title' to a product name misses it.
   */
  estrattoContoEDocumenti: Texts<'backTitle bigTitle contoCorrenteTitle prestitoTitle lineaDiCreditoTitle'> &
    Texts<'cartaDiCreditoTitle creditoRotativoTitle contoDepositoTitle privativeCreditLineTitle'> &
    Texts<'cqsTitle tolvena trivexTitle'>;
  /**
   * Steps at this level and steps inside `carta` and `conto` are separate entries:
   * `step2.backTitle` is found here, `carta.step2.format` one level further down.
   */
  periodicDocumentation: {
    cancelDrawer: Drawer;
    header: Texts<'title backTitle'>;
    step1: Texts<'format formatType1 formatType2 email periodicity button'>;
    step2: Texts<'backTitle'>;
    carta: {
      header: Texts<'title2 title3'>;
      step2: Texts<'format button1 button2'>;
      step3: Texts<'phoneNumber button'>;
      /**
       * `drawer` is a holder for two drawers and not a `Drawer` itself, so a component gets
       * `drawer.quit` or `drawer.phoneNumber`.
       */
      drawer: { quit: Drawer; phoneNumber: Drawer };
    };
    conto: {
      header: Texts<'title2 info'>;
      step1: Texts<'period'>;
      step2: Texts<'format period'>;
      /**
       * Same arrangement as under `carta`, but with a drawer about the format in place of the
       * phone number.
       */
      drawer: { quit: Drawer; format: Drawer };
    };
  };
  /**
   * Several flows below follow one pattern: an `intro`, numbered steps, a `confirmation` and a
   * `cancelDrawer`. The place of `cancelDrawer` varies, so check its path before reusing a flow.
   */
  creditCard: {
    detailIndex: Texts<'state goToCardLock expirationDate accountNumber cardNumber promotionalUses wallet'> &
      Texts<'goToEconomicConditions goToEnsurance goToZyneraClub goToCardDiscounts cardContractCopy'>;
    /**
     * The drawer's text is called `body` here, which keeps it from passing as a `Drawer`.
     * `prestitoPersonale.detail.insurance` has the same shape.
     */
    detail: { insurance: { drawer: Texts<'title body'>; thankYouPage: Texts<'title subtitle'> } };
    /**
     * The debit card's wallet has the same keys except `text`, so code written for both wallets
     * can't rely on that one.
     */
    wallet: Texts<'title text back tip tipTextIOS tipTextAndroid activateCard'>;
    creditCardSales: Texts<'title subtitle drawerText'>;
    /**
     * The keys match `debitCard.cardLock` exactly. Types are compared by structure, so a screen
     * typed for one accepts the other, until a key is changed on one side only.
     */
    cardLock: {
      step1: Texts<'back next title card1 card2 card3'>;
      step2: Texts<'title back next info1Title reason1 reason2 reason3'>;
      confirmation: Texts<'title button1 button2'>;
      cancelDrawer: Drawer;
    };
    /**
     * The flow splits by product inside its steps: from `step2` on, `loan` and `card` have texts
     * of their own, while `intro` and `step1` are common to both.
     */
    rateModify: {
      cancelDrawer: Drawer;
      intro: Texts<'back title skipRate rateModify'>;
      step1: Texts<'back title next rateModifyPrev rateModifyDone'> & {
        /**
         * The button's key is `modalButton`, so this modal isn't a `Drawer` although it also has a
         * title and a text.
         */
        rateModifyModal: Texts<'modalButton title text'>;
      };
      /**
       * Section titles and `box` serve both products; title and navigation are taken from `loan`
       * or `card`, as in `step2.loan.next`.
       */
      step2: Texts<'actualRate titleSection1 titleSection2'> & {
        loan: Texts<'back title next'>;
        card: Texts<'back title next'>;
        box: Texts<'minTitle maxTitle persTitle descPers inputLabel'>;
      };
      step3: { loan: Texts<'back title next newPlan text'>; card: Texts<'back title next newPlan text'> };
      /**
       * The card variant has the three keys of a `Drawer` plus `text2` and `linkText`. It can
       * therefore be passed where a `Drawer` is expected, but the loan variant can't stand in for
       * it.
       */
      confirmation: { loan: Drawer; card: Texts<'title text text2 linkText button'> };
    };
    /**
     * The four entries of the `Groups` are records, not strings, so a label is read as
     * `promo.title`. Plain words, nested records and these groups all end up on one level and must
     * not share a name.
     */
    notificationSms: Texts<'title backTitle how_to state attiva disattiva modifica phoneNumber'> & {
      disponibilita: Texts<'title how_to disableTitle diableText'>;
      cancelDrawer: Drawer;
      index: Texts<'backTitle'>;
    } & Groups<'antifrode assbon promo cambiosalto', Texts<'title'>>;
    /**
     * The steps are one level down, under `modify`, whereas `confirmation` and `cancelDrawer` stay
     * beside it.
     */
    repaymentModify: {
      intro: Texts<'back title modalTitle modalText1 modalText2 modalButton repaymentModeTitle repaymentMode1'> &
        Texts<'repaymentMode2 iban button'>;
      modify: {
        step1: Texts<'title back next nome cognome'>;
        step2: Texts<'title back next fiscalCode nationality italiana unioneEuropea extraUE'>;
        step3: Texts<'title back next phoneNumber iban'>;
        step4: Texts<'title back next'>;
        /**
         * `title2` is a second heading of the same step, not a variant for another product.
         */
        step5: Texts<'title title2 back next description'>;
      };
      confirmation: Texts<'title description button'>;
      cancelDrawer: Drawer;
    };
    cardIssuing: {
      intro: Texts<'back title text button'>;
      reissue: {
        step1: Texts<'title back next card1 card2 card3'>;
        /**
         * The drawer's texts lie flat among the step's own, marked by the prefix 'drawer'. With
         * two buttons and a `cancel` they wouldn't fit `Drawer`.
         */
        step2: Texts<'title back next text drawerTitle cancel drawerText drawerButton1 drawerButton2'>;
        /**
         * `info2Title` and `info2TitleDebitCard` are both required, so the choice between them
         * falls to the caller and neither may be left empty in the type.
         */
        step3: Texts<'title back next info1Title reason1 reason2 reason3 info2Title info2Text'> &
          Texts<'info2TitleDebitCard info3Title'>;
      };
      confirmation: Drawer;
      cancelDrawer: Drawer;
    };
    /**
     * Flat drawer texts next to the page's own: `drawerTitle` and `title` are different strings.
     * The debit card's PIN request has the same eight keys.
     */
    cardPinRequest: Texts<'drawerTitle cancel drawerText drawerButton title text button1 button2'>;
    cardActivation: Texts<'drawerTitle cancel drawerText drawerButton successText text'>;
    /**
     * `cancelDrawer` lies inside `authorizations` here, beside the steps, and not at the level of
     * `intro` and `confirmation`.
     */
    cardAuthorizations: {
      intro: Texts<'back title button tip cardState pause reactivate eCommerce gambling geoControl'> & {
        tipDrawer: Drawer;
      };
      authorizations: {
        /**
         * The words `geoControl`, `eCommerce` and `gambling` also occur in `intro`; the two sets
         * are independent, so a new wording has to be entered in both.
         */
        step1: Texts<'title back next card1 card2 card3 geoControl eCommerce gambling'>;
        step2: Texts<'title back next'>;
        cancelDrawer: Drawer;
      };
      confirmation: Texts<'title button1 button2'>;
    };
    /**
     * Here `cancelDrawer` is beside `intro`, and the steps are grouped under `importo`.
     */
    cashDemand: {
      cancelDrawer: Drawer;
      intro: Texts<'back title text button'>;
      importo: {
        step1: Texts<'back title next inputLabel'>;
        step2: Texts<'back title next card1 card2'>;
        step3: Texts<'back title next text1 text2 text3 text4'>;
      };
      confirmation: Texts<'title text text2 button waitText bollettino waitButton'>;
    };
    /**
     * The steps and their `cancelDrawer` are both under `stepFlow`, so a step is reached as
     * `paymentPrint.stepFlow.step1`.
     */
    paymentPrint: {
      intro: Texts<'back title text button'>;
      stepFlow: {
        cancelDrawer: Drawer;
        step1: Texts<'back title next cancel whatContains whatContainsText whatContainsButton installment'> &
          Texts<'delayAmount chooseAmount installmentInputTextLabel'>;
        step2: Texts<'back title next dossierNumber amount choosePaymentMode'>;
        /**
         * Two titles are required, one for the slip and one for the code line, and the caller
         * picks between them; there is no plain `title`.
         */
        step3: Texts<'titleBollettino printMessage titleCodeline back paymentDataCodeline printType'> &
          Texts<'customerNumber amount currentAccount codelineMessage phoneNumber'>;
      };
    };
  };
  /**
   * `homepageTexts` is checked against this branch as a whole, without `Partial`, so its nested
   * records must be complete as well.
   */
  homepage: {
    homeTab: Texts<'premi scontiCarta zynerClub'>;
    cardsAndAccounts: Texts<'title accountsTab cardsTab transactions showAll showAllButton notCounted'> & {
      /**
       * Titles vary by card type and action, hence four; sub-text and feedback vary by action
       * only, hence two of each. With `dismiss` and `confirm` that makes 10 keys.
       */
      confirmCardStateDialog: Texts<'dismiss confirm titleCreditPause titleDebitPause titleCreditResume titleDebitResume'> &
        Texts<'subTextPause subTextResume pausedFeedback resumedFeedback'>;
      /**
       * One record serves credit cards, debit cards and accounts, so each kind uses a part of the
       * labels and its own title key.
       */
      card: Texts<'balance cardNumber cardState pause resume creditCardTitle debitCardTitle'> &
        Texts<'bankAccountNumber iban contoCorrenteTitle contoDepositoTitle'>;
    } & Groups<'scopri_CA scopri_C_DEB scopri_C_COR', Texts<'title html'>>;
    loan: Texts<'title trivexTitle'> & {
      /**
       * The drawer has both `text` and `text1` to `text3`; the first is an entry of its own and
       * not a default for the numbered ones.
       */
      card: Texts<'productLabel amountLabel dezeLabel loanState owner rateAmount remainingRates nextRate'> &
        Texts<'expiration linkDrawer'> & { drawer: Texts<'title text text1 text2 text3'> };
      /**
       * Same title and markup pair as the three `scopri_` groups above, so one component can show
       * all four.
       */
      scopri_PP: Texts<'title html'>;
    };
    lineaDiCredito: { card: Texts<'productLabel fidoAvailableLabel fidoGrantedLabel'> };
    cessioneQuinto: Texts<'estrattoContoDocumenti'> & {
      card: Texts<'productLabel amountLabel dateLabel state saldato'>;
    };
    creditoRotativo: { card: Texts<'productLabel inProgress blocked state expired closed'> };
    clp: Texts<'state scadenza fidoDisponibile'>;
    /**
     * `title` heads the section and `card.label` names the product on the card;
     * `assicurazioneStandAlone` has a card but no title of its own.
     */
    polizzaLibera: Texts<'title'> & { card: Texts<'label premio numeroPratica'> };
    assicurazioneStandAlone: { card: Texts<'tipoAssicurazione prodotto scadenza stato'> };
    list: Texts<'modify'>;
  };
  bankAccount: {
    directCharges: Texts<'title back next howTo titleSection'> & {
      howToModal: Drawer;
      cancelDrawer: Drawer;
      /**
       * `azienda` is a record in this step but a plain string in `step5`, so the two can't be read
       * by the same code.
       */
      step1: Texts<'title title2 back next label'> & { azienda: Texts<'title comanyName idCode date'> };
      step2: Texts<'title back next card1 card2'>;
      step3: Texts<'title back next text link modalTitle modalContent button error1 error2 error3'>;
      step4: Texts<'title back next nome cognome'>;
      step5: Texts<'title back next section1 azienda codiceId contoAddebito data rif nominativo type section2'> &
        Texts<'nome'>;
      /**
       * `confirmation` is typed as `Drawer` for its three keys; the name says nothing about how
       * the page is displayed.
       */
      confirmation: Drawer;
    };
    /**
     * 9 + 9 = 18 strings plus the download record and four drawers. `whats` is a plain string, and
     * the drawer that goes by the similar name is `whatsModal`.
     */
    directChargesDetail: Texts<'back button1 button2 button3 titleSection state insertDate activationDate closureDate'> &
      Texts<'identificationId intestatario conto type auth1 auth2 rif seda whats'> & {
        download: Texts<'title confirmButton'> & { formats: Texts<'xlsx pdf'> };
      } & Groups<'revocaModal bloccoModal sbloccoModal whatsModal', Drawer>;
    notificationSms: Texts<'title backTitle how_to'> & { cancelDrawer: Drawer };
    wagesCreditingOperation: {
      intro: Texts<'back title text button'>;
      moduleSelection: Texts<'title back next card1 card2'>;
      confirmation: Texts<'title back next text1 text2'>;
      cancelDrawer: Drawer;
    };
    /**
     * Steps that have only navigation texts still get a record, so each step is read by the same
     * path, `stepN.title`.
     */
    checkIssuance: {
      intro: Texts<'back title text button'>;
      step1: Texts<'title back next'>;
      step2: Texts<'title back next'>;
      step3: Texts<'title back text1 next'>;
      step4: Texts<'title back next text1 text2 text3 text4 text5'>;
      confirmation: Drawer;
      cancelDrawer: Drawer;
    };
    sisalPayment: {
      intro: Texts<'back title button'>;
      infoDrawer: Drawer;
      step1: Texts<'title back next'>;
      step2: Texts<'title back next'>;
      step3: Texts<'title back next text1 text2 text3 text4'>;
      /**
       * `textList` is a list of runs and not a string, so it must be joined with `Texts` by `&`.
       * Runs 'Mostra il ' and 'codice' read 'Mostra il codice'; without the blank in the first one
       * the words would stick together.
       */
      qr: Texts<'title back next'> & { textList: TextRuns };
      confirmation: Texts<'title button'>;
      /**
       * Has the same shape as `qr`, with its own texts, so both can be rendered by one component.
       */
      qrActive: Texts<'title back next'> & { textList: TextRuns };
      cancelDrawer: Drawer;
    };
    /**
     * Three intros exist: `intro` has the page title and navigation, the two others have a
     * `subTitle`, text and button. None of them can replace another, since their keys differ.
     */
    fundsTransferDepositeAccount: {
      intro: Texts<'title button back'>;
      intro_no_cd: Texts<'subTitle text button'>;
      intro_not_associated: Texts<'subTitle text button'>;
      into_actived: Texts<'title back button'>;
      attiva_step1: Texts<'title back next'>;
      attiva_step2: Texts<'title back next'>;
      edit: Texts<'title back'>;
      infoDrawer: Drawer;
      disableDrawer: Drawer;
      cancelDrawer: Drawer;
    };
    tolvena: {
      /**
       * The message for an empty list comes in three parts with a button, all required even though
       * they matter only when nothing is listed.
       */
      home: Texts<'title backButton infoButton emptyText1 emptyText2 emptyText3 emptyButton'> & { infoDrawer: Drawer };
      details: Texts<'backButton sectionTitle1 sectionTitle2'>;
      /**
       * The steps count from 0 here, unlike in the flows above, so a counter starting at 1 would
       * skip the first.
       */
      installments: {
        intro: Texts<'title backButton infoButton action1 action2'> & { infoDrawer: Drawer };
        step0: Texts<'title backTitle next'>;
        step1: Texts<'title backTitle infoButton next'>;
        step2: Texts<'title backTitle next'>;
        /**
         * A branch of the flow for when several instalments can't be had; it has `next` like a
         * step, but no number.
         */
        notMultipleInstallmentAvailable: Texts<'title backTitle text1 text2 next'>;
        cancelDrawer: Drawer;
        confirmation: Texts<'title button'>;
      };
    };
  };
  debitCard: {
    /**
     * Lacks the `text` that the credit card's wallet has; the remaining six keys are equal.
     */
    wallet: Texts<'title back tip tipTextIOS tipTextAndroid activateCard'>;
    notificationSms: Texts<'title backTitle how_to testo'> & { cancelDrawer: Drawer };
    cardIssuing: {
      reissue: {
        step1: Texts<'title back'>;
        /**
         * `card1` to `card3` are records with a title and a subtitle here, while the credit card's
         * reissue has them as plain strings.
         */
        step2: Texts<'title back next'> & Groups<'card1 card2 card3', Texts<'title subTitle'>>;
        step3: Texts<'back next'>;
      };
    };
    cardActivation: Texts<'drawerTitle cancel drawerText drawerButton successText text'>;
    /**
     * Kept equal to `creditCard.cardLock` by hand; a key added to one isn't added to the other.
     */
    cardLock: {
      step1: Texts<'back next title card1 card2 card3'>;
      step2: Texts<'title back next info1Title reason1 reason2 reason3'>;
      confirmation: Texts<'title button1 button2'>;
      cancelDrawer: Drawer;
    };
    cardPinRequest: Texts<'drawerTitle cancel drawerText drawerButton title text button1 button2'>;
    /**
     * The steps lie under `request`, while the confirmation and the drawer are one level higher.
     */
    cardRequest: {
      request: { step1: Texts<'title back next'>; step2: Texts<'title back next info1Title info2Title'> };
      confirmation: Drawer;
      cancelDrawer: Drawer;
    };
    /**
     * `main` shows the limits and `edit` changes them, with separate texts for `atm` and `pos`;
     * labels such as `dailyLimit` occur in each and are independent strings.
     */
    limit: {
      main: Texts<'back bigTitle howTo howToText withdrawal payment edit dailyLimit monthlyLimit'> &
        Texts<'grevoWithdrawal grevoCashAdvance'>;
      edit: {
        /**
         * Has one key more than `pos`, 16 against 15 in `step1`: `dailyMonthlyLimitHelperText`.
         * Code for both kinds must not read it without knowing which one it holds.
         */
        atm: {
          step1: Texts<'back cancel next title dailyLimit dailyLimitHelperText monthlyLimit'> &
            Texts<'monthlyLimitHelperText dailyMonthlyLimitHelperText grevoTitle grevoLabel grevoLimit'> &
            Texts<'grevoLimitHelperText grevoLimitStartDate howTo howToText'>;
          step2: Texts<'next'>;
          confirmation: Texts<'title backSettings backCard'>;
          cancelDrawer: Drawer;
        };
        /**
         * An `atm` record fits this type, having all of its keys, but a `pos` record doesn't fit
         * `atm`.
         */
        pos: {
          step1: Texts<'back cancel next title dailyLimit dailyLimitHelperText monthlyLimit'> &
            Texts<'monthlyLimitHelperText grevoTitle grevoLabel grevoLimit grevoLimitHelperText'> &
            Texts<'grevoLimitStartDate howTo howToText'>;
          step2: Texts<'next'>;
          confirmation: Texts<'title backSettings backCard'>;
          cancelDrawer: Drawer;
        };
      };
    };
    carbonFootprint: {
      /**
       * The three drawers of the `Groups` have a `cancel` besides their button; `howToDrawer` has
       * none. All use `description`, so none of them is a `Drawer`.
       */
      index: Texts<'title back howTo activate deactivate'> & {
        howToDrawer: Texts<'title description button'>;
      } & Groups<'activationDrawer deactivationDrawer reactivationDrawer', Texts<'title description button cancel'>>;
    };
    sustainableLifestyle: {
      /**
       * 8 strings, 4 drawers without `cancel` and 3 with it give 15 keys on one level. Moving a
       * drawer from one `Groups` to the other changes whether its `cancel` text is required.
       */
      index: Texts<'title back whatIsIt infoData activate deactivate okEmissionsText warningEmissionsText'> &
        Groups<'whatIsItDrawer infoDataDrawer categoryDrawer aworldSignupCard', Texts<'title description button'>> &
        Groups<'activationDrawer deactivationDrawer reactivationDrawer', Texts<'title description button cancel'>>;
    };
  };
  depositAccount: {
    /**
     * The way back is labelled by `backLabel` here, where the neighbouring flows use `back`.
     */
    details: Texts<'title backLabel iban owner type contoNumber tassoLordo tassoLordoFinoA tassoLordoSu'> &
      Texts<'interessiLordi interessiNetti dataLiquidazione'>;
    recurringPayment: {
      details: Texts<'back title tip buttonModifica buttonAttiva state revokeLink amount amountDay'> & {
        tipDrawer: Drawer;
      };
      /**
       * Activating and modifying share the steps; just the confirmation tells them apart, by
       * `titleAttivazione` and `titleModifica`.
       */
      activationModify: {
        cancelDrawer: Drawer;
        step1: Texts<'title back next ibanReferenceAccount amountInputTextLabel'>;
        step2: Texts<'title back next'>;
        /**
         * Repeats the five keys of `step1` and adds `mounthDay`, so this record also fits wherever
         * that of `step1` is expected.
         */
        step3: Texts<'title back next ibanReferenceAccount amountInputTextLabel mounthDay'>;
        confirmation: Texts<'titleModifica titleAttivazione button1 button2'>;
      };
      revoke: { drawer: Texts<'buttonProcedi title text cancel'> };
    };
    fundsTransfer: {
      /**
       * `depositAccount` and `bankAccount` at this level are separate from `depositAccount` in the
       * summary of `step3`, which sits inside `sectionContoAddebito`.
       */
      stepInserimento: Texts<'depositAccount bankAccount'> & {
        cancelDrawer: Drawer;
        step1: Texts<'title back tip next amountInputTextLabel'> & { tipDrawer: Drawer };
        step2: Texts<'title back next executionDate'>;
        /**
         * Three sections follow the order of debited account, beneficiary and transfer; each has
         * its own `title`, so the step's title isn't affected.
         */
        step3: Texts<'title back next'> & {
          sectionContoAddebito: Texts<'title depositAccount owner'>;
          sectionBeneficiario: Texts<'title owner bankAccountInternal ibanBankAccountExternal bankInfoBankAccountExternal'> &
            Texts<'agencyBankAccountExternal'>;
          sectionTrasferimento: Texts<'title amount commissionAmount totalAmount executionDate regulationDate'>;
        };
      };
      confirmation: Texts<'title button1 button2'>;
    };
    ibanVariation: {
      cancelDrawer: Drawer;
      step1: Texts<'title back next'> & { helpModal: Drawer };
      step2: Texts<'title back next'>;
      /**
       * Two labels for going back, `back` and `backNonItSm`, are both required; the caller decides
       * which one applies.
       */
      step3: Texts<'title back backNonItSm next contentText'>;
      /**
       * The outcome picks the record, and `warning` alone has a `text`, so reading `text` requires
       * knowing the outcome.
       */
      completed: { success: Texts<'title'>; warning: Texts<'title text'> };
    };
  };
  rotativeCredit: { notificationSms: Texts<'title backTitle'> & { cancelDrawer: Drawer } };
  /**
   * One string per product, 6 + 5 = 11, beside a single drawer shared by them all.
   */
  copiaContratto: Texts<'prestitoPersonale contoCorrente contoDeposito cartaCredito cartaDebito cqs'> &
    Texts<'creditoRotativo tolvena insurance lcp trivex'> & { drawerCopiaCartacea: Drawer };
  payments: {
    bonifici: {
      home: Texts<'title backButton button1 button2 button3 button4 titleSection viewAll selectBonifico'>;
      listaBonifici: Texts<'title backButton'>;
      details: Texts<'title1 title2 title3 title4 backButton button1 button2 button3 state text1 text2'> & {
        /**
         * The six states equal those of `giroconti.details.status`; the status record under
         * `f2324` has a different set.
         */
        status: Texts<'executed running refused booked deleted active'>;
        section1: Texts<'title contoCorrente intestato'>;
        section2: Texts<'title nome iban email bank agency'>;
        section3: Texts<'title executionDate currencyDate insertDate requiredExecutionDate amount amount2 causale'> &
          Texts<'urgency day periodicity firstMonthYear lastMonthYear cro cri commissioni'>;
        section4: Texts<'title type beneficiary1 beneficiary2 fiscalCode'>;
      };
    };
    /**
     * Ten numbered steps, each with its own record, because they have hardly two sets of keys in
     * common.
     */
    bonificiSepa: {
      cancelDrawer: Drawer;
      step1: Texts<'title backTitle titleSection button cardTitle'>;
      step2: Texts<'title backTitle next'>;
      step3: Texts<'title backTitle next card1 card2'>;
      /**
       * There is no plain `title`: the page needs `title1` or `title2`, so code that reads
       * `stepN.title` for each step won't compile here.
       */
      step4: Texts<'title1 title2 backTitle next fruitoreFiscalCode condominio condominioFiscalCode'> &
        Texts<'amministratoreFiscalCode text motivo'> & {
          drawer: Drawer;
          /**
           * The four values have fixed numbered keys; a fifth choice needs a new word here and a
           * text for it.
           */
          dropSelection: Texts<'title value1 value2 value3 value4'>;
          info: Drawer;
        };
      step5: Texts<'title1 title2 back next button rubrica text new nome iban ibanHelp email emailHelp add'>;
      step6: Texts<'title back next importo'>;
      /**
       * The two pickers are records with a single `title`, so they are read as `dayModal.title`;
       * `day` and `periodicity` beside them are the field labels.
       */
      step7: Texts<'title back next day periodicity sectionText'> & {
        whats: Drawer;
        dayModal: Texts<'title'>;
        periodicityModal: Texts<'title'>;
      };
      step8: Texts<'title title2 back next data dataMsg urgente whats'> & {
        causale: Texts<'title title2 text1 text2 text3'>;
        drawer: Drawer;
      };
      step9: Texts<'title back next text1 text2 text3 text4 text5'> & {
        rateizza: Texts<'section text'> & { card1: Texts<'title subtitle'> };
      };
      /**
       * A flat summary: labels of all sections share one record, so `iban` or `importo` here are
       * separate texts from those in the earlier steps.
       */
      step10: Texts<'title back next contoAddebito contoCorrente intestato modalita beneficiario nome iban'> &
        Texts<'email banca agenzia datiBonifico dataEsecuzione dataRegolamento importo causale urgente'> &
        Texts<'periodicity primo ultimo si no text1 text2'>;
      confirmation: Texts<'title text link button'>;
    };
    /**
     * Steps 2 to 4 have equal keys and come from the `Groups` at the end, while 1, 5 and 6 differ
     * and stand alone. Together they form one sequence, whatever the order of writing.
     */
    bonificoSepaIstantaneo: {
      cancelDrawer: Drawer;
      step1: Texts<'title backTitle titleSection next'>;
      step5: Texts<'title rateizzazione'> & { causale: Texts<'text1 text2 text3'> };
      step6: Texts<'title'>;
      antifrode: Texts<'title subtitle'>;
      confirmation: Texts<'title subtitle text link button'>;
      /**
       * Covers the case where the limit on instant payments has been reached; it has no `text` or
       * `link`, unlike the confirmation above.
       */
      twoDailyInstantPaymentLimitReached: Texts<'title subtitle button'>;
    } & Groups<'step2 step3 step4', Texts<'title backTitle next'>>;
    giroconti: {
      home: Texts<'title backButton button1 button2 titleSection viewAll'>;
      listaGiroconti: Texts<'title backButton'>;
      details: Texts<'title1 title2 backButton button1 button2 button3 state text1 text2'> & {
        status: Texts<'executed running refused booked deleted active'>;
        section1: Texts<'title contoCorrente intestato'>;
        /**
         * Has `contoCorrente` where the transfer's `section2` has `iban`, `bank` and `agency`, so
         * the two details pages can't share this section.
         */
        section2: Texts<'title nome contoCorrente email'>;
        section3: Texts<'title insertionDate executionDate amount causale day periodicity firstMonthYear'> &
          Texts<'lastMonthYear'>;
      };
      nuovoGiroconto: {
        cancelDrawer: Drawer;
        step1: Texts<'title backTitle titleSection next cardTitle'>;
        step2: Texts<'title backTitle titleSection next cardTitle1 cardTitle2 name surname'>;
        step3: Texts<'title backTitle next importo'>;
        /**
         * The variant of `step4` with day and periodicity; both records are required, and the flow
         * chooses between them.
         */
        step4_ric: Texts<'title backTitle next day periodicity sectionText'> & {
          whats: Drawer;
          dayModal: Texts<'title'>;
          periodicityModal: Texts<'title'>;
        };
        /**
         * `title_ric` replaces `title` for one variant within the same step, whereas the fields of
         * `step4_ric` have a record of their own.
         */
        step4: Texts<'title title_ric dataHint backTitle next executionDate'> & {
          causale: Texts<'title title2 text1 text2'>;
        };
        recap: Texts<'title backTitle next contoAddebito contoCorrente intestato beneficiario nome cognome iban'> &
          Texts<'conto datiGiroconto importo causale dataInserimento dataEsecuzione day periodicity primo'> &
          Texts<'ultimo'>;
        confirmation: Texts<'title button'>;
      };
    };
    f2324: {
      index: Texts<'title backButton button1 button2 button3 button4 titleSection viewAll'>;
      infoScreen_f24accise: Texts<'title text backButton'>;
      infoScreen_f24ordinario: Texts<'title text backButton'>;
      listaF23F24: Texts<'title backButton'>;
      /**
       * Five type-specific titles stand beside the actions. The states here are `executed`,
       * `running`, `refused`, `deleted` and `suspended`, so a lookup of `booked` has no text.
       */
      details: Texts<'titleF24S titleF24O titleF24A titleF24 titleF23 backButton buttonRipeti buttonElimina'> &
        Texts<'buttonRevoca buttonModifica state'> & { status: Texts<'executed running refused deleted suspended'> };
      nuovoF23: {
        cancelDrawer: Drawer;
        step1: Texts<'title backTitle titleSection next cardTitle'>;
        /**
         * A step inside a step: the path is `step2.nuovo.step1`, not to be mixed up with the
         * flow's own `step1`.
         */
        step2: Texts<'title backTitle next'> & { nuovo: { step1: Texts<'title backTitle next'> } };
        /**
         * `step7` and `step8` have a `suspend` label and so stay out of the `Groups` below, which
         * gives steps 3 to 6 and `recap` three keys only.
         */
        step7: Texts<'title backTitle next suspend'>;
        step8: Texts<'title backTitle next suspend'>;
        confirmation: Texts<'title text linkButton button'>;
        suspendDrawer: Drawer;
        /**
         * Each field name gives a help record: 12 fields x 2 texts, plus one `button` for them
         * all, makes 25 strings. A field called 'button' would collide with that shared label.
         */
        tooltip: Texts<'button'> &
          Groups<
            'referenceNumber officeCode subOfficeCode zoneCode complainCode descriptionCode year number tributeCode amount recipientCode addTribute',
            Texts<'title text'>
          >;
      } & Groups<'step3 step4 step5 step6 recap', Texts<'title backTitle next'>>;
      /**
       * Built like `nuovoF23`, but shorter: suspending starts at `step5`, and `step2.nuovo` has
       * two inner steps instead of one.
       */
      nuovoF24S: {
        cancelDrawer: Drawer;
        step1: Texts<'title backTitle titleSection next cardTitle'>;
        step2: Texts<'title backTitle next'> & {
          nuovo: { step1: Texts<'title backTitle next'>; step2: Texts<'title backTitle next'> };
        };
        /**
         * Titles and back labels come in numbered pairs: `title1` and `backTitle1` are distinct
         * entries from `title2` and `backTitle2`, and no unnumbered key exists.
         */
        step5: Texts<'title1 title2 backTitle1 backTitle2 next suspend'>;
        step6: Texts<'title backTitle next suspend'>;
        confirmation: Texts<'title text linkButton button'>;
        suspendDrawer: Drawer;
        /**
         * 16 fields x 2 texts plus the shared button make 33 strings. `Words` recurses once per
         * word and TypeScript limits that depth, so a much longer line should be split and joined
         * with `&`.
         */
        tooltip: Texts<'button'> &
          Groups<
            'codiceFiscaleCoobligato identificationCode officeCode actCode operationIdentifier sectionCode tributeCode authorityCode ravvImmAccSal realEstatesNumber division referenceYear deduction debtAmount creditAmount addTribute',
            Texts<'title text'>
          >;
      } & Groups<'step3 step4 recap', Texts<'title backTitle next'>>;
    };
    bulletins: {
      /**
       * `cancelDrawer` is beside `stepInserimento` here, but inside it under `mavrav`, so the two
       * flows need different paths.
       */
      bollettino: {
        cancelDrawer: Drawer;
        stepInserimento: {
          step1: Texts<'title back next bankAccounts'>;
          /**
           * The back label depends on where the user came from, hence `back` and four longer
           * names; the page titles count from 0.
           */
          step2: Texts<'page0Title page1Title page2Title scannedTitle back next backProdotto backFotocamera'> &
            Texts<'backBollettini backBeneficiario'>;
          step3: Texts<'title premarcatoTitle back next importo'>;
          step4: Texts<'title premarcatoTitle back backPremarcato next data'> & { causale: Texts<'title text1 text2'> };
          step5: Texts<'title back premarcatoBack scannedBack next cognome nome'>;
          step6: Texts<'title back next'>;
          /**
           * `step6` of `mavrav` has the same ten keys, so one component can serve both although
           * the step numbers differ.
           */
          step7: Texts<'title back next amountLess100Text date movement movementValue amount chooseInstallment'> &
            Texts<'note'>;
          step8: Texts<'title back backIndirizzo next'>;
          step9: Texts<'title back backModalitaPagamento next'>;
          /**
           * `rubrica` sits among the steps without being one, and its labels are a level deeper,
           * under `dati`.
           */
          rubrica: { dati: Texts<'id cognome ccPostale causale'> };
        };
        confirmation: Texts<'title subtitle bulletinsList button'>;
      };
      mavrav: {
        stepInserimento: {
          cancelDrawer: Drawer;
          /**
           * `next` and `nextNoAccount` are alternatives for the same button place, and
           * `noProducts` is the text for an empty choice.
           */
          step1: Texts<'title back next nextNoAccount bankAccounts noProducts'>;
          step2: Texts<'title backProdotto backBollettini next amountToRequest amountAvailable executionDate'>;
          /**
           * Title and text pairs explain three kinds of code, lying flat under the prefix 'whatIs'
           * with one `whatIsButton` for them all.
           */
          step3: Texts<'title back next idCode helpIdCode whatIs whatIsMavPostaleTitle whatIsMavPostaleText'> &
            Texts<'whatIsMavBancarioTitle whatIsMavBancarioText whatIsCodiceRavTitle whatIsCodiceRavText'> &
            Texts<'whatIsButton'>;
          step4: Texts<'title back next causal'>;
          step5: Texts<'title back next name'>;
          step6: Texts<'title back next amountLess100Text date movement movementValue amount chooseInstallment'> &
            Texts<'note'>;
          step7: Texts<'title back next paymentDataSection executionDate bankAccount amount idCode refundMode'> &
            Texts<'yourDataSection name causale'>;
        };
        confirmation: Texts<'title subtitle bulletinsList button'>;
      };
    };
    rataZynera: Texts<'title backText headerHelpText helpModalButton helpContent carte pp'> & {
      cancelDrawer: Drawer;
      /**
       * The title depends on the product, so the step has `titlePP` and `titleCarta` but no
       * `title`.
       */
      step1: Texts<'titlePP titleCarta back next'>;
    };
  };
  bicanto: {
    cancelDrawer: Drawer;
    intro: {
      header: Texts<'backButton bigTitle link'>;
      body: Texts<'importo arrotondamento buttonAttiva buttonCarta buttonConto buttonOpenConto'>;
      howToDrawer: Texts<'title text'>;
    };
    modifica: {
      /**
       * `drawer` is a plain string here, in contrast to the records of that name elsewhere, so it
       * can't be passed as a `Drawer`.
       */
      step1: Texts<'title titleAttiva back next numeroCarta iban soglia drawer'>;
      step2: Texts<'title back backActive next numeroCarta iban soglia'>;
    };
  };
  /**
   * Steps 1, 3 and 4 share the `Groups` at the end; 2, 5 and 6 are written out because they have
   * further labels.
   */
  phoneRecharge: {
    new: {
      step2: Texts<'back cancel title inputLabel inputPlaceholder addLabel detailTitle detailLabel0'> &
        Texts<'detailLabel1 detailLabel2 newContact buttonAgreement next'>;
      step5: Texts<'back cancel title modality1 modality2 next'>;
      /**
       * Two back labels, `back1` and `back2`, take the place of `back`, so code common to the
       * steps can't read `back` here.
       */
      step6: Texts<'back1 back2 cancel title subTitle label1 label2 label3 label4 label5 label6 label7 next'>;
      confirmation: Texts<'title button'>;
      cancelDrawer: Drawer;
    } & Groups<'step1 step3 step4', Texts<'back cancel title next'>>;
    index: Texts<'back bigTitle button listTitle listAction'>;
    list: Texts<'back bigTitle listTitle'>;
    detail: Texts<'title back label1 label2 label3 label4 label5 label6 button1 button2'>;
  };
  /**
   * Has just a drawer, and still an area of its own, read as `ulvesta.cancelDrawer`.
   */
  ulvesta: { cancelDrawer: Drawer };
  /**
   * `profileTexts` is checked against a `Partial` of this branch: a new part added here raises no
   * error there, but a new key in `messageBox`, `pendingRequests` or `changePassword` does.
   */
  profile: {
    datiAnagrafici: Texts<'title howTo text'>;
    secondaryContacts: {
      intro: Texts<'back title subtitle label1 label2 label3 button'>;
      step1: Texts<'back title cancel label1 label2 label3 next'>;
      step2: Texts<'next back title cancel label1 label2 label3'>;
      confirmation: Drawer;
      cancelDrawer: Drawer;
    };
    /**
     * `label2` to `label4` each come with a `linkLabel`, `textLinkLabel` and `textLabel` of the
     * same number; `label1` has none of these.
     */
    jobInfo: {
      intro: Texts<'back title label1 label2 linkLabel2 textLinkLabel2 textLabel2 label3 linkLabel3'> &
        Texts<'textLinkLabel3 textLabel3 label4 linkLabel4 textLinkLabel4 textLabel4 button'>;
      /**
       * Repeats the keys of `intro` with `next` in place of `button`, and `step2` repeats these in
       * turn; a field added to one has to be added to all three.
       */
      step1: Texts<'back title label1 label2 linkLabel2 textLinkLabel2 textLabel2 label3 linkLabel3'> &
        Texts<'textLinkLabel3 textLabel3 label4 linkLabel4 textLinkLabel4 textLabel4 next'>;
      step2: Texts<'back title label1 label2 linkLabel2 textLinkLabel2 textLabel2 label3 linkLabel3'> &
        Texts<'textLinkLabel3 textLabel3 label4 linkLabel4 textLinkLabel4 textLabel4 next'>;
      confirmation: Drawer;
      cancelDrawer: Drawer;
    };
    messageBox: Texts<'title'>;
    /**
     * `step1` has `next1` and `next2` instead of `next`, and its drawer texts lie flat under the
     * prefix 'drawer'.
     */
    usaResidency: {
      step1: Texts<'back title label1 label2 linkLabel2 textLinkLabel2 buttonLabel drawerTitle drawerText'> &
        Texts<'next1 next2'>;
      step2: Texts<'back title label1 next'>;
      confirmation: Drawer;
      cancelDrawer: Drawer;
    };
    maritalStatus: {
      step1: Texts<'back title label1 next'>;
      step2: Texts<'back title label1 next'>;
      confirmation: Drawer;
      cancelDrawer: Drawer;
    };
    /**
     * Has exactly the keys of `maritalStatus`, so the two flows can share their screens.
     */
    sonsNumber: {
      step1: Texts<'back title label1 next'>;
      step2: Texts<'back title label1 next'>;
      confirmation: Drawer;
      cancelDrawer: Drawer;
    };
    addresses: {
      /**
       * The keys pair two numbers: `label2subtitle1` is the second label under the first subtitle.
       * Three labels belong to each of the two subtitles.
       */
      intro: Texts<'back title subtitle1 label1subtitle1 label2subtitle1 label3subtitle1 subtitle2'> &
        Texts<'label1subtitle2 label2subtitle2 label3subtitle2 bottomPlaceholder bottomPlaceholderEstero'> &
        Texts<'button'>;
      /**
       * Four labels per subtitle here against three in `intro` and `step3`, and a second back
       * label `back2`.
       */
      step1: Texts<'back back2 title subtitle1 label1subtitle1 label2subtitle1 label3subtitle1'> &
        Texts<'label4subtitle1 subtitle2 label1subtitle2 label2subtitle2 label3subtitle2 label4subtitle2'> &
        Texts<'bottomPlaceholder bottomPlaceholderEstero checkBoxLabel next'>;
      step2: Texts<'back title text titleDrawer1 textDrawer1 titleDrawer2 textDrawer2 next'>;
      step3: Texts<'back title subtitle1 label1subtitle1 label2subtitle1 label3subtitle1 subtitle2'> &
        Texts<'label1subtitle2 label2subtitle2 label3subtitle2 next'>;
      confirmation: Drawer;
      cancelDrawer: Drawer;
    };
    identificationDocument: {
      intro: Texts<'back title label1 label2 label3 label4 label5 label6 bottomPlaceholderBlockedId'> &
        Texts<'bottomPlaceholder button'>;
      step1: Texts<'back title label1 label2 label3 label4 label5 label6 label7 bottomPlaceholder next'>;
      /**
       * Has the same eight keys as `addresses.step2`, including two drawers laid flat as
       * `titleDrawer1`, `textDrawer1` and so on.
       */
      step2: Texts<'back title text titleDrawer1 textDrawer1 titleDrawer2 textDrawer2 next'>;
      step3: Texts<'back title label1 label2 label3 label4 label5 label6 next'>;
      confirmation: Drawer;
      cancelDrawer: Drawer;
    };
    thirdPartAuthorization: {
      /**
       * `howTo` is a whole drawer here, whereas under `datiAnagrafici` the same name is a plain
       * string.
       */
      index: Texts<'title back next section'> & { howTo: Drawer };
      step1: Texts<'title back next text label'>;
      step2: Texts<'title back next text1 text2'>;
      toast: Texts<'ok'>;
      cancelDrawer: Drawer;
    };
    thirdPartAuthorizationDetail: Texts<'back next'> & {
      container: Texts<'date valid lastUpdate type state'>;
      revocaModal: Texts<'title text button cancel'>;
      toast: Texts<'ok'>;
    };
    pendingRequests: Texts<'title back card1 card2 text'>;
    changePassword: {
      step1: Texts<'title back next label error'>;
      /**
       * The four errors stand for the rules of a new password, and both fields, `label1` and
       * `label2`, share them.
       */
      step2: Texts<'title back next label1 label2 error1 error2 error3 error4'>;
      step3: Texts<'title back next text text2 link'>;
      confirmation: Texts<'text button'>;
      cancelDrawer: Drawer;
    };
    tokenPhoneNumber: {
      cancelDrawer: Drawer;
      intro: Texts<'back title phone tokens edit howItWorks mainToken secondaryToken cta'> & {
        howItWorksDrawer: Texts<'title text'>;
      };
      token: Texts<'back title mainToken description secondaryToken elimina cta'>;
      phone: { howItWorksDrawer: Texts<'title text'> };
    };
    privacy: {
      intro: Texts<'title backTitle section text1 text2 text3 button'>;
      /**
       * `cancelDrawer` belongs to `modify`, since `intro` and `confirmation` lie outside the steps
       * that can be abandoned.
       */
      modify: { step1: Texts<'title back next'>; step2: Texts<'title back next'>; cancelDrawer: Drawer };
      confirmation: Texts<'title button'>;
    };
    /**
     * One sentence in three parts around its link: `privacyText1`, the link, then `privacyText2`.
     * Blanks next to the link have to be part of the strings if they are to show.
     */
    changeBankInfo: Texts<'privacyText1 privacyLinkText privacyText2'> & { cancelDrawer: Drawer };
    deleteAccount: { intro: Texts<'title backTitle section button'>; confirmation: Texts<'title button'> };
  };
  polizzaLibera: {
    /**
     * The six codes are listed again in both `insurancesData` records below; a new code has to be
     * added in all three places, as nothing ties them together.
     */
    detailModal: Texts<'button'> & Groups<'DG01 DG02 DG03 DG04 DG05 DG06', Texts<'description'>>;
    sinistro: Texts<'title back howTo'> & {
      howToModal: Drawer;
      infortuni: Texts<'title back section1 section2 content1 content2Title1 content2Title2 content2Title3'> &
        Texts<'content2Text1 content2Text2 content2Text3 content3'>;
    };
    bankAccountModify: {
      cancelDrawer: Drawer;
      step1: Texts<'title back next howTo section label'> & { howToModal: Drawer };
      step2: Texts<'title back next1 next2 section1 section2'>;
      confirmation: Texts<'text text2 button'>;
    };
    detail: Texts<'title back modify doc'> & {
      webViews: {
        richiedi: Texts<'button text'>;
        riattiva: Texts<'button text'>;
        /**
         * The keys are `text0` to `text4` and `text6`. Order in the line has no effect, but a loop
         * from 0 to 6 would find nothing under `text5`.
         */
        sospesa: Texts<'text1 text2 text0 text3 text4 text6'>;
        inDisattivazione: Texts<'text1 text2'>;
      };
      insolutoDrawer: Texts<'title button text1 text2 content'>;
      section1: Texts<'state praticaZyner company mavrel praticaCompagnia iban modify'>;
      section2: Texts<'title premio active dispo'>;
      documenti: Texts<'title back'>;
    };
    ondevaModify: Texts<'title back howTo section1 section2 section3 active dispo unselectable'> & {
      howToModal: Drawer;
      unavailableModal: Texts<'title text button cancel details text2'>;
      infoCoverage: {
        /**
         * Each code maps to its icon, description, information and three price options; the shape
         * is written out again under `newCoverage`, so change both together.
         */
        insurancesData: Groups<
          'DG01 DG02 DG03 DG04 DG05 DG06',
          Texts<'coverageIcon coverageDescription'> & {
            coverageInfo: Texts<'description'>;
            coveragePricesOptions: Texts<'B M H'>;
          }
        >;
        cancelDrawer: Drawer;
        index: Texts<'title back next delete link coverage'>;
        step1: Texts<'title back next link'> & { includesModal: Texts<'title button'> };
        step2: Texts<'title back next next2 link section1 section2 section3 text1 text2 text3 text4'> & {
          whyModal: Drawer;
        };
        confirmation: Texts<'title title2 text link button1 button2'>;
      };
      /**
       * Adding a cover takes six steps, where `infoCoverage` has two. Both flows have their own
       * `cancelDrawer` and confirmation, and the latter's keys differ by `title2`.
       */
      newCoverage: {
        insurancesData: Groups<
          'DG01 DG02 DG03 DG04 DG05 DG06',
          Texts<'coverageIcon coverageDescription'> & {
            coverageInfo: Texts<'description'>;
            coveragePricesOptions: Texts<'B M H'>;
          }
        >;
        step1: Texts<'title back next cancel'>;
        step2: Texts<'title back next'> & { includesModal: Texts<'title button'> };
        /**
         * `howToModal` explains and is a `Drawer`; `koModal` also has a `cancel` and would still
         * fit where a `Drawer` is expected.
         */
        step3: Texts<'title back next howTo titleSection textSection'> & {
          howToModal: Drawer;
          koModal: Texts<'title text button cancel'>;
        };
        step4: Texts<'title back next titleSection textSection'>;
        step5: Texts<'title back next titleSection'>;
        step6: Texts<'title back next next2 text1 text2 link section1 section2 text3'> & { whyModal: Drawer };
        confirmation: Texts<'title text link button1 button2'>;
        cancelDrawer: Drawer;
      };
    };
  };
  lcp: {
    /**
     * `economicConditions` has its own `title` and `back`, separate from those of the detail page
     * that holds it.
     */
    detail: Texts<'title back state scadenza numero opened'> & {
      economicConditions: Texts<'title back'> & {
        section1: Texts<'title text1 text2 text3'>;
        section2: Texts<'title text1 text2 text3 text4 text5'>;
      };
    };
  };
  trivex: {
    /**
     * Like `lcp.detail` but with `rata` and, under the conditions, a `section3`; a page for both
     * can rely on the keys of `lcp` alone.
     */
    detail: Texts<'title back state scadenza rata numero opened'> & {
      economicConditions: Texts<'title back'> & {
        section1: Texts<'title text1 text2 text3'>;
        section2: Texts<'title text1 text2 text3 text4 text5'>;
        section3: Texts<'title text1 text2 text3 text4 text5'>;
      };
    };
  };
  prestitoPersonale: {
    detail: Texts<'title'> & {
      drawer: Texts<'title text'>;
      /**
       * Same shape as `creditCard.detail.insurance`, with `body` for the drawer's text, so one
       * insurance component can take either.
       */
      insurance: { drawer: Texts<'title body'>; thankYouPage: Texts<'title subtitle'> };
    };
    earlyRepayment: Texts<'text'> & {
      cancelDrawer: Drawer;
      intro: Texts<'back title text text2 button'>;
      step1: Texts<'back title next text'>;
      step2: Texts<'back title next text'>;
      confirmation: Texts<'title description button'>;
    };
  };
  /**
   * `deeplinkTexts` supplies this; its text is called `body`, so the record isn't a `Drawer`.
   */
  deeplink: { deeplinkDefaultScreen: Texts<'title body button'> };
  simulatorePP: {
    cancelDrawer: Drawer;
    step1: Texts<'bigTitle title backButton cancel next'>;
    step2: Texts<'title backButton cancel next'>;
    /**
     * `descr1` goes with `title1`; `title2` and `title3` have no description, so the numbers can't
     * be paired throughout.
     */
    step3: Texts<'title1 descr1 title2 title3 next'> & {
      amountDrawer: Texts<'title placeholder'>;
      offerViewer: Texts<'title1 title2 title3'>;
      /**
       * The bullet points are fixed at four by `dot1` to `dot4`; a fifth needs a new word here
       * before a text for it is accepted.
       */
      insurance: Texts<'checkbox linkText title descr subtitle1 dot1 dot2 dot3 dot4 subtitle2 descr2'> &
        Texts<'drawerLinkText'>;
    };
    step4: Texts<'bigTitle backButton next secondaryNext'>;
    /**
     * `title2` has no subtitle beside it, while `title1` and `title3` do, so `subtitle3` belongs
     * to the third title and isn't a misnumbered second.
     */
    step5: Texts<'bigTitle title1 subtitle1 title2 title3 subtitle3 link next'> & {
      summary: Texts<'amount durata rata tan taeg assicurazione tot'>;
      list: Texts<'list1 list2 list3'>;
      salvaPreventivoDrawer: Texts<'title text typTitle'>;
    };
  };
}
