/*
 * Shows the log of one battle page by page, each page fetched from the server when it is asked
 * for. Initialize starts the loading; if lines are shown by group, the list of members comes
 * first, because the filters need it. Tabs, arrows and the first load all go through ShowPage, and
 * only OnPage changes the current tab and page, after a successful answer. The first page also
 * moves the screen in. Filters work on the page at hand and fetch nothing.
 */
#include "game/controller/gvg_out_battle/GvgHistoryController.h"

#include "engine/core/Log.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/net/gvg_out_battle/GvgOutBattleApi.h"
#include "game/view/gvg_result/GvgHistoryFilterPopups.h"

namespace Varek::Controller::GvgOutBattle {

SCENE("GvgHistory", GvgHistoryController);

using View::GvgResult::HasLinesByGroup;

void GvgHistoryController::Initialize(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  // Without its own kind of data nothing is loaded, and OnStart moves the empty screen in.
  if (!given) return;
  initialData = *given;
  // Covers the screen until the first page has come or LeaveAfterError takes the mask away.
  IEventMask::Instance()->Show(MaskType::Transition);
  // These three tabs are offered only while lines aren't shown by group. With groups, the two
  // filter buttons appear instead.
  for (const auto tab : {GvgBattleHistoryType::Self, GvgBattleHistoryType::MyGuild, GvgBattleHistoryType::EnemyGuild})
    gvgHistoryTabMenuParts->SetOffered(static_cast<int>(tab), !HasLinesByGroup());
  if (HasLinesByGroup())
    LoadData();
  else
    ShowPage(gvgBattleHistoryType, pageNo);
}

void GvgHistoryController::OnStart() {
  backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
  // A tab opens at the page where the player left it, say 3, and not at the current page of
  // another tab.
  gvgHistoryTabMenuParts->onTap.Add(
      [this](int tab) { ShowPage(static_cast<GvgBattleHistoryType>(tab), pageOfTab.at(static_cast<size_t>(tab))); });
  memberFilterButtonToggle->onClick.Add([this] { OnMemberFilterButtonClick(); });
  logFilterButtonToggle->onClick.Add([this] { OnLogFilterButtonClick(); });
  // With data, the first OnPage moves the screen in. This reads what Initialize has stored, so
  // Initialize has to run before.
  if (!initialData) StartTransitionInAnimation();
}

// --- Its pages

void GvgHistoryController::LoadData() {
  GuildControllerApiExtension::GetGvgHistoryGuildMemberList(initialData->battleNum, initialData->gvgDataId,
                                                            [this](const auto& answer) {
                                                              // Stored before the two calls below, which both
                                                              // compare the chosen members with this list.
                                                              gvgHistoryGuildMemberListRes = answer;
                                                              ShowWhetherFiltersAreOn();
                                                              ShowPage(gvgBattleHistoryType, pageNo);
                                                            });
}

void GvgHistoryController::ShowPage(GvgBattleHistoryType type, int page) {
  // Type and page travel with the request and are taken over only in OnPage, so a failed request
  // leaves tab and page number as they were.
  GvgOutBattleApi::GetBattleHistory(initialData->gvgDataId, static_cast<int>(type), page, initialData->battleNum,
                                    Guarded(this, [=, this](const auto& answer) { OnPage(type, page, answer); }),
                                    Guarded(this, [this](const auto& errors) { OnPageFailed(errors); }));
}

void GvgHistoryController::OnPage(GvgBattleHistoryType type, int page,
                                  const Net::Http::GvgOutBattle::GetBattleHistoryRes& answer) {
  gvgBattleHistoryType = type;
  // An empty log may come with 0 pages; it counts as one, so the arrows never ask for page 0.
  totalPage = std::max(1, answer.gvgBattleHistoryPage);
  // Kept twice: as the current page, and for the tab's next opening. The type must be between 0
  // and 4, otherwise at() throws.
  pageNo = pageOfTab.at(static_cast<size_t>(type)) = page;
  // The Art tab has no filters, even when lines are shown by group.
  const bool hasFilters = HasLinesByGroup() && type != GvgBattleHistoryType::Art;
  memberFilterButtonToggle->GetObject().SetActive(hasFilters);
  logFilterButtonToggle->GetObject().SetActive(hasFilters);
  gvgHistoryScrollTimeParts->GetObject().SetActive(HasLinesByGroup());
  gvgHistoryTabMenuParts->ShowOnly(static_cast<int>(type));
  gvgBattleHistoryView->SetData(answer.gvgBattleHistory);
  gvgBattleHistoryView->SetUI(type, ChosenMembers());
  noneLogText->GetObject().SetActive(answer.gvgBattleHistory.empty());
  gvgHistoryPagerParts->SetGvgHistoryPager(pageNo, totalPage, type);
  gvgHistoryScrollTimeParts->SetGvgHistoryScrollTimeView(pageNo, totalPage, type);
  // exchange returns the old value, so only the first page starts the move; later ones just
  // replace the content.
  if (!std::exchange(hasPage, true)) StartTask(MoveIn());
}

void GvgHistoryController::OnPageFailed(const std::vector<BriscResError>& errors) {
  // Before the first page there is nothing to look at, so the error leads back. Later, the page on
  // display stays behind the popup.
  if (!hasPage) return LeaveAfterError(errors);
  OnShowErrorPopup(errors);
}

Routine GvgHistoryController::MoveIn() {
  // Lets the frame end in which the views got their data, before the screen moves in.
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

void GvgHistoryController::LeaveAfterError(const std::vector<BriscResError>& errors) {
  // The screen never moved in, so the mask from Initialize is still up and would lie over the
  // popup.
  IEventMask::Instance()->Hide(MaskType::Transition);
  OnShowErrorPopup(errors, [this] { OnTransitionSceneBackStart(); });
}

void GvgHistoryController::OnPressAndroidBackKey() {
  // While a request runs, the key does nothing.
  if (AppMsgPackDataApi::IsBusy()) return Log::Debug("API呼び出し中はバックキーの処理を無効にする");
  BaseGuildController::OnPressAndroidBackKey();
}

// --- What the player chooses from them

// The choice is kept for all battles, and each has another opponent.
GvgHistoryVisibleGuildMemberValue GvgHistoryController::ChosenMembers() const {
  const auto keep = [](std::vector<int>& userIds, const std::vector<GvgHistoryGuildMemberModel>& members) {
    std::erase_if(userIds,
                  [&](int id) { return !std::ranges::count(members, id, &GvgHistoryGuildMemberModel::userId); });
  };
  // A copy, so the members removed below stay in the stored choice for other battles. With 3, 7
  // and 9 stored and only 3 and 9 in this battle, 3 and 9 remain. If no member list was loaded,
  // nobody remains.
  auto chosen = StoredValueBase::GetValue<GvgHistoryVisibleGuildMemberValue>();
  keep(chosen.selfGuildUserIdList, gvgHistoryGuildMemberListRes.guildMemberA);
  keep(chosen.enemyGuildUserIdList, gvgHistoryGuildMemberListRes.guildMemberB);
  return chosen;
}

void GvgHistoryController::ShowWhetherFiltersAreOn() {
  // Looks only at members of this battle: a choice made up wholly of others leaves the button off.
  memberFilterButtonToggle->SetOn(ChosenMembers().HasChoice());
  logFilterButtonToggle->SetOn(StoredValueBase::GetValue<GvgHistoryLogFilterValue>().HasChoice());
}

void GvgHistoryController::OnMemberFilterButtonClick() {
  OnShowPopup("GvgHistoryMemberListPopupParts",
              GvgHistoryMemberListPopupParts::InitialData{gvgHistoryGuildMemberListRes,
                                                          {this, &GvgHistoryController::OnMemberFilterPopupComplete}});
}

void GvgHistoryController::OnLogFilterButtonClick() {
  OnShowPopup("GvgHistoryLogFilterPopupParts",
              GvgHistoryLogFilterPopupParts::InitialData{{this, &GvgHistoryController::OnLogFilterPopupComplete}});
}

void GvgHistoryController::OnMemberFilterPopupComplete() {
  ShowWhetherFiltersAreOn();
  // The popup passes nothing along; the stored choice is read again and applied to the page
  // already loaded.
  gvgBattleHistoryView->SetUI(gvgBattleHistoryType, ChosenMembers());
}

void GvgHistoryController::OnLogFilterPopupComplete() {
  ShowWhetherFiltersAreOn();
  gvgBattleHistoryView->UpdateReadableText();
}

void GvgHistoryController::OnMemberListClick(int listIndex, int userId) {
  // The click comes from a row of the popup's list. If another popup or none is open, it is
  // dropped.
  if (const auto popup = GetCurrentPopupView<GvgHistoryMemberListPopupParts>())
    popup->OnClickGvgHistoryMemberListButton(listIndex, userId);
}

}  // namespace Varek::Controller::GvgOutBattle
