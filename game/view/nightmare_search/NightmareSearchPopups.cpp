/*
 * Fills the popups of the search screens from the data they are opened with. Each SetData casts
 * that data to its own InitialData and returns false, with the popup untouched, when it is of
 * another kind; otherwise it hands the values to its texts and child views. The team popup also
 * starts a countdown, which later changes the header by itself through a callback.
 */
#include "game/view/nightmare_search/NightmareSearchPopups.h"

#include "common/util/DateUtil.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/data/Format.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/ViewDefine.h"
#include "game/config/nightmare_search/NightmareSearchDefine.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/common/Copies.h"

namespace Varek::View::NightmareSearch {

using Card::ShowPart;
using Config::NightmareSearchDefine;

PREFAB("Popup/NightmareSearchTop/NightmareSearchSpaceBuyPopup", NightmareSearchSpaceBuyPopupView);
PREFAB("Popup/NightmareSearchTop/NightmareSearchTeamFormationConfirmPopupView",
       NightmareSearchTeamFormationConfirmPopupView);
PREFAB("Popup/NightmareSearchMemberSelect/NightmareSearchErrorConfirmPopupView", NightmareSearchErrorConfirmPopupView);

static std::string RedNumber(int number) {
  return NightmareSearchDefine::GetRedString(NightmareSearchDefine::GetNumericString(number));
}

void NightmareSearchSpaceBuyPopupButton::Execute(INightmareSearchTopEventHandler& controller) {
  // The popup is looked up on the direct parent, so the button must stay an immediate child of the
  // popup's object.
  controller.OnNightmareSearchSpaceBuyPopupButtonClick(
      GetObject().Parent()->GetComponent<NightmareSearchSpaceBuyPopupView>());
}

bool NightmareSearchSpaceBuyPopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return false;
  // Stored before the crystal counts are shown, as that helper reads them from the member.
  initData = *given;
  // Holding exactly the price is enough: 50 held at a price of 50 shows 50 and 0. With 30 held the
  // text asks about the shop, and 30 is shown alone.
  const bool isBuy = initData.presentCrystalCount >= initData.price;
  const std::string shortage = LocalizationManager::LocalizeScript(
      "ナイトメア派遣枠の拡張には魔晶石を{0}個使用します。\nショップに移動しますか。");
  confirmationText->SetText(isBuy ? PrepareMessageText(initData) : Format(shortage, RedNumber(initData.price)));
  SetNightmareSearchSpaceBuyPopupView(isBuy);
  return true;
}

std::string NightmareSearchSpaceBuyPopupView::PrepareMessageText(const InitialData& data) {
  return LocalizationManager::Localize(941730, "魔晶石") + RedNumber(data.price) +
         LocalizationManager::LocalizeScript("個を消費して\nナイトメア部隊枠を拡張しますか?");
}

void NightmareSearchSpaceBuyPopupView::SetNightmareSearchSpaceBuyPopupView(bool isBuy) {
  const int held = initData.presentCrystalCount;
  if (isBuy)
    crystalCount->Show(held, held - initData.price);
  else
    crystalCount->ShowHeld(held);
}

void NightmareSearchTeamFormationConfirmHeaderView::SetUI(const std::string& questName, int seconds) {
  nightmareSearchQuestNameText->SetText(questName);
  // Only a negative rest skips the countdown; zero still launches it.
  if (seconds < 0) return Timeout();
  remainingTimeText->SetText(NightmareSearchDefine::getRemainingTimeText(false, seconds));
  countdownTimerView->SetEnabled(true);
  countdownTimerView->Launch(seconds, {this, &NightmareSearchTeamFormationConfirmHeaderView::Timeout});
}

void NightmareSearchTeamFormationConfirmHeaderView::Timeout() {
  // The countdown writes into the same text object, so it is switched off before the final text is
  // set.
  countdownTimerView->SetEnabled(false);
  remainingTimeText->SetText(NightmareSearchDefine::getRemainingTimeText(true, 0));
}

// Copies are only added, so a second call would put the party on the panel twice.
void NightmareSearchTeamFormationConfirmMainView::SetUI(const CardModels& members) {
  for (const auto& card : members)
    AddCopy(nightmareCardViewPrefab, mainPanel.Get())->InitializeNightmareSearchTop(card);
}

bool NightmareSearchTeamFormationConfirmPopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given || !given->nightmareSearchDataModel) return false;
  // The time since the end is negative while the search runs, so the sign is turned: an end 90
  // seconds ahead gives 90. The cast further down drops fractions, so 89.7 becomes 89.
  const TimeSpan left = -DateUtil::GetElapsedTimeSince(given->nightmareSearchDataModel->EndTime());
  hearderView->SetUI(given->nightmareSearchMstModel.OrBlank().name, static_cast<int>(left.TotalSeconds()));
  mainView->SetUI(given->selectedNightmareCardModelItr);
  return true;
}

void NightmareSearchErrorTextView::SetNightmareSearchErrorTextView(const std::string& errorStr, bool isClear) {
  nightmareSearchErrorLabelText->SetColor(isClear ? ViewDefine::labelDarkBrownColor : ViewDefine::labelRedColor);
  nightmareSearchErrorLabelText->SetText(errorStr);
}

bool NightmareSearchErrorConfirmPopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return false;
  nightmareSearchErrorConfirmHeadingText->SetText(given->areaName +
                                                  LocalizationManager::LocalizeScript("　エリア派遣条件"));
  const auto& terms = given->extractedTermsMstModelItr;
  for (size_t i = 0; i < nightmareSearchErrorTextViewList.size(); i++) {
    const auto& line = nightmareSearchErrorTextViewList[i];
    // Each line is either shown or hidden. With two terms the first two lines are filled and the
    // other three hidden; a sixth term would find no line.
    ShowPart(line, i < terms.size());
    // The terms are listed here as plain conditions, so each gets the brown colour and none the
    // red.
    if (i < terms.size()) line->SetNightmareSearchErrorTextView(terms[i]->termsDescription, true);
  }
  errorMessage->SetActive(true);
  return true;
}

}  // namespace Varek::View::NightmareSearch
