/*
 * Builds the list of search slots on the top screen and handles clicks on them. SetUI of the main
 * view makes one tile for each slot and works out its status from the searches, the slots owned
 * and the server's time. A tile keeps its search record and shows either the locked object or the
 * unlocked view, which switches its parts by status and runs the countdown. When the countdown
 * ends, the view turns itself to Clear without a new SetUI. A click is sent to the event handler
 * method that fits the status at that moment.
 */
#include "game/view/nightmare_search/NightmareSearchTopMainView.h"

#include <cmath>

#include "common/util/DateUtil.h"
#include "engine/core/Log.h"
#include "framework/http/util/ServerTime.h"
#include "game/asset_bundle/nightmare_search/NightmareSearchAssetLoader.h"
#include "game/config/nightmare_search/NightmareSearchDefine.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/common/Copies.h"

namespace Varek::View::NightmareSearch {

using AssetBundle::NightmareSearch::NightmareSearchAssetLoader;
using Card::ShowPart;
using Config::NightmareSearchDefine;
using enum NightmareQuestStatus;

// SetUI doesn't hide the marks of a former status, so this has to run before it.
void NightmareSearchQuestUnlockedView::InitUI() {
  mainInformationPanel->SetActive(false);
  for (const auto& part :
       std::initializer_list<Ref<Component>>{clearBackgroundImage, newText, clearStatusImage, InProgressImage})
    ShowPart(part, false);
}

void NightmareSearchQuestUnlockedView::SetUI(NightmareQuestStatus status, const NightmareSearchDataModel* data) {
  currentStatus = status;
  // Off by default, so that only a running search has a countdown writing to its text.
  countdownTimerView->SetEnabled(false);
  // The pointer itself is the condition: without a search record there is no picture, name or time
  // to show.
  for (const auto& part : std::initializer_list<Ref<Component>>{questImage, questNameText, remainingTimeText})
    ShowPart(part, data);
  if (status == Locked) return SetRegisteredUI();
  if (status == Dispatch) return SetNewUI();
  // This status and Clear need a record; without one they fall through to the warning.
  if (status == InProgress && data) return SetInProgressUI(*data);
  if (status == Clear && data) return SetClearUI(*data);
  Log::Warning("bad status : {}", NameOf(status));
}

void NightmareSearchQuestUnlockedView::SetNewUI() {
  newText->SetText(NightmareSearchDefine::NightmareSearchQuestNewText());
  ShowPart(newText, true);
}

void NightmareSearchQuestUnlockedView::SetRegisteredUI() { mainInformationPanel->SetActive(true); }

void NightmareSearchQuestUnlockedView::SetInProgressUI(const NightmareSearchDataModel& data) {
  SetRegisteredUI();
  ShowArea(data);
  ShowPart(InProgressImage, true);
  // Rounded up, as the server refuses who comes back for them before the end.
  const int seconds = static_cast<int>(std::ceil((-DateUtil::GetElapsedTimeSince(data.EndTime())).TotalSeconds()));
  // With 12.3 seconds left, the text and the countdown both start at 13.
  remainingTimeText->SetText(NightmareSearchDefine::getRemainingTimeText(false, seconds));
  countdownTimerView->SetEnabled(true);
  countdownTimerView->Launch(seconds, {this, &NightmareSearchQuestUnlockedView::Timeout});
}

void NightmareSearchQuestUnlockedView::SetClearUI(const NightmareSearchDataModel& data) {
  SetRegisteredUI();
  ShowArea(data);
  ForceClearUI();
}

// An area may have gone while the party is still away.
void NightmareSearchQuestUnlockedView::ShowArea(const NightmareSearchDataModel& data) {
  // Set before the check, so the name is shown even when the area's record is gone; only the
  // picture is then left out.
  questNameText->SetText(data.Name());
  if (!data.MstModel()) return;
  pictureLoad.Start(this, NightmareSearchAssetLoader::LoadSprite(data.MstModel()), questImage);
}

void NightmareSearchQuestUnlockedView::Timeout() {
  countdownTimerView->SetEnabled(false);
  // The status has to change along with the look, or the view would still count as being in
  // progress.
  currentStatus = Clear;
  ForceClearUI();
}

void NightmareSearchQuestUnlockedView::ForceClearUI() {
  ShowPart(InProgressImage, false);
  ShowPart(clearBackgroundImage, true);
  ShowPart(clearStatusImage, true);
  remainingTimeText->SetText(NightmareSearchDefine::getRemainingTimeText(true, 0));
}

void NightmareSearchQuestStatusPopupButtonView::Execute(INightmareSearchTopEventHandler& controller) {
  // The tile is looked up on the direct parent, so the button must stay its immediate child. The
  // status is asked for at the click, so the button needs no update when it changes.
  const auto view = GetObject().Parent()->GetComponent<NightmareSearchQuestOverviewView>();
  switch (view->CurrentStatus()) {
    case None: return Log::Debug("None");
    case Locked: return controller.OnShowSpaceBuyPopupPopup();
    case Dispatch: return controller.OnTransitionAreaSelect();
    case InProgress: return controller.OnShowTeamConfirmPopup(view);
    case Clear: return controller.OnShowResultPopup(view->NightmareSearchDataId());
  }
}

void NightmareSearchQuestOverviewView::SetUI(NightmareQuestStatus status,
                                             std::optional<NightmareSearchDataModel> data) {
  unlockedView->InitUI();
  // Moved into the member first, because the pointer passed on below must refer to the record that
  // the tile keeps.
  nightmareSearchDataModel = std::move(data);
  if (status == Locked) return SetLockedUI();
  SetUnlockedUI(status, nightmareSearchDataModel ? &*nightmareSearchDataModel : nullptr);
}

void NightmareSearchQuestOverviewView::SetLockedUI() {
  lockedViewObject->SetActive(true);
  // Filled although it is hidden next, since this view is the one that stores the status.
  unlockedView->SetUI(Locked, nullptr);
  ShowPart(unlockedView, false);
}

void NightmareSearchQuestOverviewView::SetUnlockedUI(NightmareQuestStatus status,
                                                     const NightmareSearchDataModel* data) {
  lockedViewObject->SetActive(false);
  ShowPart(unlockedView, true);
  unlockedView->SetUI(status, data);
}

void NightmareSearchTopMainView::SetUI(const std::vector<NightmareSearchDataModel>& searches,
                                       const UserNightmareSearchDataModel& user, int searchCountLimit) {
  const int owned = user.OrBlank().maxNightmareSearchNum;
  // Searches take the first tiles, then come the free slots, then the locked ones. With a limit of
  // 5, 3 slots owned and 1 search, tile 0 shows the search, 1 and 2 are Dispatch, and 3 and 4 are
  // Locked. Searches beyond the limit get no tile.
  for (int i = 0; i < searchCountLimit; i++) {
    // Tiles are only added here, so a second call would append another full set to the list.
    const auto& tile = overviewList.emplace_back(AddCopy(questOverviewViewPrefab, mainPanel->Content().Get()));
    if (i >= std::ssize(searches)) {
      tile->SetUI(i < owned ? Dispatch : Locked, {});
      continue;
    }
    const auto& search = searches[static_cast<size_t>(i)];
    // A search whose end is exactly now already counts as over.
    tile->SetUI(ServerTime::Now() >= search.EndTime() ? Clear : InProgress, search);
  }
}

}  // namespace Varek::View::NightmareSearch
