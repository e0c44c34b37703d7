/*
 * Fills the popups that open from the title. The support page decides once, when it starts, which
 * buttons to show, from the server's stop and stored preferences. The refund and terms popups
 * instead take their content from the data given to SetData. All of them switch whole groups of
 * buttons through one helper or fill wired texts.
 */
#include "game/view/login/LoginPopups.h"

#include "common/util/DateUtil.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/device/Preferences.h"
#include "game/config/AppConfig.h"
#include "game/global/CommonUITools.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::View::Login {

PREFAB("Popup/Login/SupportPagePopup", SupportPagePopupView);
PREFAB("Popup/Login/RefundRequestPopup", RefundRequestPopupView);
PREFAB("Popup/Login/TermsPopup", TermsPopupView);
PREFAB("Popup/Login/ReagreeTermsPopup", TermsPopupView);
PREFAB("Popup/Login/LoginFailurePopup", GeneralPopupView);
PREFAB("Popup/Login/ServiceEndPopup", GeneralPopupView);

static void Show(bool isShown, std::initializer_list<Button*> buttons) {
  for (const Button* button : buttons) button->GetObject().SetActive(isShown);
}

void SupportPagePopupView::OnStart() {
  const bool isStopped = DateUtil::IsServerStop();
  // An ending flag of 1 closes the game's buttons even while the servers run, and the two movies
  // take their place. The refund button waits for the stop itself.
  const bool canPlay = !isStopped && Preferences::GetInt("EndingClearFlag") != 1;
  Show(canPlay, {newsButton.Get(), termsButton.Get(), moneyTermsButton.Get(), cacheClearButton.Get()});
  changeLanguageDropdown->GetObject().SetActive(canPlay);
  Show(!canPlay, {endingMovieButton.Get(), stuffedrollMovieButton.Get()});
  Show(isStopped, {refundRequestButton.Get()});

  const int us = static_cast<int>(Config::ServerType::US);
  // Preferences that were never stored count as status 1 and the US server, so such a device is
  // offered the take-over while it can play. A stored migration id hides it.
  Show(canPlay && Preferences::GetInt("Server#Migration#Status", 1) == 1 &&
           Preferences::GetText("Server#Migration#Id").empty() && Preferences::GetInt("AccessServerType", us) == us,
       {dataTakeOverButton.Get()});
}

// Data of another type is turned down before any text changes.
bool RefundRequestPopupView::SetData(const BaseInitialData& data) {
  const auto* refund = data.As<InitialData>();
  if (!refund) return false;
  txtCharge->SetText(std::to_string(refund->charge));
  txtPaybackCode->SetText(refund->paybackCode);
  btnRefund->SetData(refund->paybackCode);
  return true;
}

bool TermsPopupView::SetData(const BaseInitialData& data) {
  constexpr int firstTimeText = 90610, changedText = 90611;
  const auto* initial = data.As<InitData>();
  // Missing data counts as a first agreement, so this popup accepts whatever it is given.
  const bool isChanged = initial && initial->isChanged;
  descriptionText->SetText(LocalizationManager::Localize(isChanged ? changedText : firstTimeText));
  Show(!isChanged, {agreeButton.Get()});
  Show(isChanged, {reagreeButton.Get()});
  refuseButton->SetAction(CommonUITools::GoToTitle);
  return true;
}

}  // namespace Varek::View::Login
