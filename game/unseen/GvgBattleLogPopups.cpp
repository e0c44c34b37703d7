// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/GvgBattleLogPopups.h"

#include "common/util/DateUtil.h"
#include "framework/http/util/ServerTime.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/LocalizationManager.h"
#include "game/unseen/OlderBattleShapes.h"
#include "game/util/PlayerText.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GvgOutBattle {

// Fills the popup that shows a guild battle's log one server page at a time, and the popup that
// picks which kind of entry it shows. The log popup fetches nothing itself: SetData asks the
// current screen, which clears the rows, disables the pager buttons and calls UpdatePage once the
// answer is there. The screen also holds the current page and kind, while the popup keeps the rows
// it has made.
PREFAB("Popup/GvgOutBattleResult/GvgBattleLogPopup", GvgBattleLogPopupView);
PREFAB("Popup/GvgOutBattleResult/GvgLogSortPopup", GvgLogSortPopupParts);

void BattleLogPartsView::Show(const Data::GvgOutBattle::GvgBattleHistoryRecord& entry) {
  guildMemberNameValueText->SetText(WithoutEffect(entry.userName));
  // The action time arrives in Japan time and is converted before it is formatted. The order of
  // the date follows the player's language, the time keeps one pattern.
  battleActionTimeValueText->SetText(
      ServerTime::GetConvertTimeFromJst(entry.actTime)
          .ToString(LuskoCommon::DateUtil::GetFullDateFormat(LocalizationManager::Language()) + " HH:mm:ss"));
  battleActionDetailValueText->SetText(LocalizationManager::ReplaceLinebreaker(entry.readableText));
}

// --- The log

void GvgBattleLogPopupView::OnCreate() {
  // The screen compares this name to find the popup and supplies its data, so both have to change
  // together.
  sortButton->SetPagePopUpName("GvgLogSortPopup");
  firstButton->SetPager(GvgLogPager::First);
  prevButton->SetPager(GvgLogPager::Prev);
  nextButton->SetPager(GvgLogPager::Next);
  lastButton->SetPager(GvgLogPager::Last);
}

bool GvgBattleLogPopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return false;
  CurrentScreen::Send<IGvgOutBattleResultEventHandler>(
      [&](auto& screen) { screen.OnUpdatePage(this, given->type, given->pageNo, {}); });
  return true;
}

// Adds rows without removing the old ones, so the list has to be cleared first. Pages count from
// 1: on page 1 of 3 Prev is off and Next is on, on page 3 of 3 it is the other way round.
void GvgBattleLogPopupView::UpdatePage(const Net::Http::GvgOutBattle::GetBattleHistoryRes& answer, int extract,
                                       int page) {
  SetBattleLogList(answer.gvgBattleHistory);
  SetRefineSortText(ExtractName(extract));
  SetPagerValueText(page, answer.gvgBattleHistoryPage);
  firstButton->SetInteractable(true);
  lastButton->SetInteractable(true);
  prevButton->SetInteractable(page > 1);
  nextButton->SetInteractable(page < answer.gvgBattleHistoryPage);
}

void GvgBattleLogPopupView::ClearBattleLogList() { Common::DestroyCopies(battleLogPartsList); }

// Keeps a second tap from asking for another page while an answer is on its way. UpdatePage turns
// the buttons on again.
void GvgBattleLogPopupView::SetButtonsActiveFalse() {
  for (GvgOutBattlePagerButton* button : {firstButton.Get(), prevButton.Get(), nextButton.Get(), lastButton.Get()})
    button->SetInteractable(false);
}

void GvgBattleLogPopupView::SetBattleLogList(const std::vector<Data::GvgOutBattle::GvgBattleHistoryRecord>& entries) {
  for (const auto& entry : entries) {
    const Ref<BattleLogPartsView>& row = entry.isOwnGuild ? battleLogPartsPlayerPrefab : battleLogPartsEnemyPrefab;
    battleLogPartsList.push_back(Common::AddCopy(row, setBattleLogInstance->Content().Get()));
    battleLogPartsList.back()->Show(entry);
  }
}

std::string GvgBattleLogPopupView::ExtractName(int extract) {
  constexpr std::array words{"全て", "自分", "味方ギルド", "敵ギルド", "奥義"};
  // The range is checked while the number is still signed: 4 gives the last word, but -1 or 5
  // falls back to the first, which stands for all entries.
  const bool isNamed = extract >= 0 && extract < std::ssize(words);
  return LocalizationManager::LocalizeScript(words[isNamed ? static_cast<size_t>(extract) : 0]);
}

void GvgBattleLogPopupView::SetRefineSortText(const std::string& text) { ExistingValue::Write(*refineSortText, text); }

void GvgBattleLogPopupView::SetPagerValueText(int current, int total) {
  if (ExistingValue::Check(current >= 1 && total >= 1))
    pagerValueText->SetText(std::to_string(current) + "/" + std::to_string(total));
}

// --- The choice

void GvgLogSortPopupParts::OnCreate() {
  extractButtons->onTap.Add([this](int type) { OnSetTypeButton(type); });
  resetButton->onClick.Add([this] { OnSetAllResetButton(); });
}

bool GvgLogSortPopupParts::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return false;
  // The button needs the log popup as well as the one it sits in, since one is refilled and the
  // other closed.
  gvgExtractButton->Init(given->gvgBattleLogPopup);
  return true;
}

// Marks the choice and hands it to the button. The log stays as it is until that button is
// pressed.
void GvgLogSortPopupParts::OnSetTypeButton(int extractType) {
  extractButtons->ShowOnly(extractType);
  gvgExtractButton->SetExtract(extractType);
}

}  // namespace Varek::View::GvgOutBattle
