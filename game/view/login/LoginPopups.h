#pragma once
#include "engine/ui/Text.h"
#include "game/view/common/popup/CacheClearPopupView.h"
#include "game/view/common/popup/PopupButtons.h"
#include "game/view/login/LoginButtons.h"
#include "game/view/option/ChangeLanguageEventHandler.h"

namespace Varek::View::Login {

// What the title offers beside the game ("SupportPagePopup"); once the service has ended, other things than before.
class SupportPagePopupView : public PopupView {
 protected:
  void OnStart() override;

 private:
  WIRED(Text, titleText);
  WIRED(LoginAnnounceButton, newsButton);
  WIRED(LoginLegalDocumentButton, termsButton);
  WIRED(LoginContractDocumentButton, moneyTermsButton);
  WIRED(LoginContactUsButton, contactButton);
  WIRED(Common::CacheClearPopupClickButton, cacheClearButton);
  WIRED(ShowPagePopupButton, dataTakeOverButton);
  WIRED(LoginEndingMovieButton, endingMovieButton);
  WIRED(LoginStuffedrollMovieButton, stuffedrollMovieButton);
  WIRED(RefundRequestButton, refundRequestButton);
  WIRED(ChangeLanguageDropdown, changeLanguageDropdown);
  WIRED(HidePagePopupButton, closeButton);
};

// Leads to the form by which crystals that were bought and never spent are paid back ("RefundRequestPopup").
class RefundRequestPopupView : public PopupView {
 public:
  struct InitialData {
    int charge{};  // so many crystals
    std::string paybackCode;
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(Text, chargeText);
  WIRED(Text, txtCharge);
  WIRED(Text, codeText);
  WIRED(Text, txtPaybackCode);
  WIRED(RefundButton, btnRefund);
  WIRED(HidePagePopupButton, closeButton);
};

// The legal documents that a player agrees to before playing ("TermsPopup"), and again when they have changed
// ("ReagreeTermsPopup"). Whoever refuses is back on the title.
class TermsPopupView : public PopupView {
 public:
  struct InitData {
    bool isChanged{};
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(Text, descriptionText);
  WIRED(LoginLegalDocumentButton, termsButton);
  WIRED(LoginPrivatePolicyDocumentButton, privacyPolicyButton);
  WIRED(HidePagePopupButton, refuseButton);
  WIRED(LoginLegalDocumentAgreeButton, agreeButton);
  WIRED(LoginLegalDocumentReagreeButton, reagreeButton);
};

}  // namespace Varek::View::Login
