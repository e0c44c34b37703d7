/*
 * Runs the board of threads, for guilds or for players. A tab is opened in the same steps wherever
 * the wish comes from: the tab is noted, a running load is stopped, the threads are fetched, and
 * the page last seen there is drawn from the device. Pages and languages are kept in stored
 * values, while category, tab and scroll position go into the scene's data, so that the player
 * returns to the same place. A new thread is first checked against penalty, guild and authority.
 */
#include "game/controller/bbs/BbsThreadListController.h"

#include "game/config/bbs/BbsConfig.h"
#include "game/controller/april_fool/AprilFoolControllerExtension.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/data/bbs/BbsPageValue.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/TextKey.h"
#include "game/model/penalty/PenaltyModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/bbs/BbsApi.h"
#include "game/net/guild/GuildApi.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Bbs {

SCENE("BbsThreadList", BbsThreadListController);

using Config::BbsConfig;
using Data::Bbs::BbsLanguageSelectValue;

namespace {

bool IsBoardOfGuilds() { return BbsThreadListMainViewFacade::IsBoardOfGuilds(); }

BbsTabViewType DefaultTab() { return IsBoardOfGuilds() ? BbsTabViewType::GuildRecruit : BbsTabViewType::Recruitment; }

// Counting and paging work on these records, so what an earlier request brought would be counted
// too.
void EmptyThreads() { Rdb::Instance().DeleteAll(RecordTypeOf<BbsThreadDataRecord>()); }

// All tabs at their first page, as the player comes to them from elsewhere.
void ResetPages() {
  BbsPageValue pages;
  // Relies on GuildJoin having the highest value; a tab placed after it would keep its old page.
  // The names must be those under which OnPaging stores and ShowStoredPage looks.
  for (int tab = 0; tab <= static_cast<int>(BbsTabViewType::GuildJoin); tab++)
    pages.pageDic[std::string(NameOf(static_cast<BbsTabViewType>(tab)))] = 1;
  StoredValueBase::SetValue(pages);
}

}  // namespace

void BbsThreadListController::Initialize(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return;
  category = initial->category;
  focusTab = initial->focusTab;
  isReturning = initial->isReturning;
  offset = initial->offset;
}

// --- Opening

// Whatever fails is told, and the screen opens with what there is.
Routine BbsThreadListController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  EmptyThreads();
  const std::string from = GetBackScene();
  // Coming back from a thread must keep the pages, hence both conditions.
  if (!isReturning && (from == NameOf(SceneType::MainMenu) || from == NameOf(SceneType::Mypage))) ResetPages();

  const bool isBoardOfGuilds = IsBoardOfGuilds();
  mainView->SetActiveMainView();
  // Stays off until the server has said that the limit isn't exceeded, and also if that request
  // fails.
  bbsNewThreadButton->SetInteractable(false);
  refineButton->GetObject().SetActive(!isBoardOfGuilds);
  refineParts->GetObject().SetActive(!isBoardOfGuilds);
  searchButton->GetObject().SetActive(!isBoardOfGuilds);
  // Has to be set before the first tab loads, because its request takes the languages from here.
  if (!isBoardOfGuilds) SetRefineValue(StoredValueBase::GetValue<BbsLanguageSelectValue>());

  co_await UserModelRepository::GetUserData(ShowErrors());
  // The guild is needed before the first tab, whose loading looks for the guild's own thread.
  if (isBoardOfGuilds) co_await StartTask(LoadOwnGuild());
  mainView->SetTabViewType(focusTab);
  mainView->SetPage(1, 1);
  co_await NextFrame();
  const auto limit = co_await BbsApi::CheckExceed({}, ShowErrors());
  if (limit && !limit->isExceed) bbsNewThreadButton->SetInteractable(true);
  // Empties the stored search word, so that the next search starts afresh.
  StoredValueBase::SetValue(BbsSearchWordValue());
  mainView->ShowNoDataText(false);

  LoadFirstTab(isBoardOfGuilds);
  AprilFoolControllerExtension::Of(*this)->SetupAprilFool(MiniTutorialType::AprilFoolBbsThread);
  // Waits for the first answer, or for the end of a load that was stopped before it got one.
  // Without the second condition the screen would stay closed.
  co_await Until([this] { return isFinishGetData || !loading.IsRunning(); });
  // Only now are there rows to scroll to: the loading routines fill the list right after setting
  // the flag, without a wait between.
  mainView->List().SetOffset(offset);
  co_await EndOfFrame();
  StartTransitionInAnimationWhenAnimationFinished();
}

Routine BbsThreadListController::LoadOwnGuild() {
  co_await GuildApi::GetGuildData({}, Guarded(this, &GuildControllerApiExtension::OnErrorToMyPage));
  ownGuildModel = GuildModelRepository::GetOwn();
  const auto requests = co_await GuildApi::UserJoinRequestList({}, ShowErrors());
  // A failed request counts as no application, and so does a first entry whose id is 0.
  isApplying = requests && !requests->guildDataList.empty() && requests->guildDataList[0].guildDataId > 0;
}

void BbsThreadListController::LoadFirstTab(bool isBoardOfGuilds) {
  // The tab is already the focused one here. Passing false makes it load nevertheless.
  if (!isBoardOfGuilds && focusTab == BbsTabViewType::Favorite) return OnClickFavoriteTab(false);
  OnClickCategoryTab(focusTab == BbsTabViewType::Undefined ? DefaultTab() : focusTab, false);
}

// --- Tabs

void BbsThreadListController::OnClickCategoryTab(BbsTabViewType selectedTab, bool insideScene) {
  // Touching the open tab again does nothing. Opening the screen and changing the languages pass
  // false and load it anew.
  if (insideScene && selectedTab == focusTab) return;
  if (selectedTab == DefaultTab()) EmptyThreads();
  // Before SetTab, which writes category and tab together into the scene's data.
  category = BbsTabViewTypeExtension::ToCategoryType(selectedTab);
  SetTab(selectedTab);
  // The loading routines read focusTab after their wait, so an older one would draw its answer
  // under the new tab.
  loading.Stop();
  loading = StartTask(LoadCategory());
}

// To which the player also comes back by the back key.
void BbsThreadListController::SetTab(BbsTabViewType tab) {
  focusTab = tab;
  SetTitleText();
  mainView->SetTabViewType(tab);
  UpdateCurrentInitialData(InitialData{category, focusTab, true});
}

void BbsThreadListController::OnClickFavoriteTab(bool insideScene) {
  if (insideScene && focusTab == BbsTabViewType::Favorite) return;
  // Favorites belong to no single category. The form for a new thread puts in the default of the
  // board for it.
  category = BbsThreadCategoryType::Undefined;
  SetTab(BbsTabViewType::Favorite);
  loading.Stop();
  loading = StartTask(LoadFavorites());
}

Routine BbsThreadListController::LoadCategory() {
  // Lives as long as this routine, so the mask ends on failure as well as on success.
  const EventMaskCanvasScope mask(MaskType::Scene);
  const auto answer = co_await BbsApi::ThreadList({static_cast<int>(focusTab), Languages()}, {}, ShowErrors());
  // Set before the answer is looked at, since Open waits for it and must go on after a failure
  // too.
  isFinishGetData = true;
  if (!answer) co_return ShowFailure();
  // Before the page is shown, and again for each tab, because the flags depend on the category.
  if (IsBoardOfGuilds()) SetOwnFlags();
  ShowStoredPage();
}

Routine BbsThreadListController::LoadFavorites() {
  const EventMaskCanvasScope mask(MaskType::Scene);
  const auto answer = co_await BbsApi::FavoriteThreadList({Languages()}, {}, ShowErrors());
  isFinishGetData = true;
  if (!answer) co_return ShowFailure();
  ShowStoredPage();
}

// The one of this tab that the player saw last.
void BbsThreadListController::ShowStoredPage() {
  const auto pages = StoredValueBase::GetValue<BbsPageValue>().pageDic;
  const auto stored = pages.find(std::string(NameOf(focusTab)));
  // A tab without a stored page starts at 1.
  page = stored == pages.end() ? 1 : stored->second;
  OnPaging(PagingType::None);
}

void BbsThreadListController::ShowFailure() {
  mainView->SetPage(1, 1);
  // An empty range, so that the threads of the tab before don't stay under this one.
  mainView->Reload(focusTab, 0, 0);
}

void BbsThreadListController::SetTitleText() {
  using enum BbsTabViewType;
  // The keys are built once, but the text is looked up at each call. Reserved has no entry and
  // leaves the title as it is.
  static const std::map<BbsTabViewType, TextKey> titles = {
      {Undefined, {21168}}, {Strategy, {21168}},     {Recruitment, {21169}}, {Etc, {21170}},
      {Favorite, {21171}},  {GuildRecruit, {51712}}, {GuildJoin, {51712}}};
  if (const auto title = titles.find(focusTab); title != titles.end()) titleText->SetText(title->second());
}

void BbsThreadListController::SetOwnFlags() {
  const int guild = ownGuildModel->GuildDataModel().guildDataId;
  const auto user = UserModelRepository::GetOwn();
  // Without a stored user no thread counts as the player's own.
  isExistOwnThread = user && BbsThreadRepository::IsExistOwnThread(category, user->userId) > 0;
  // A guild's thread can stand only under GuildRecruit; in the other categories the flag is false.
  // OpenNewThread reads both flags to see whether something would be replaced.
  isExistOwnGuildThread = category == BbsThreadCategoryType::GuildRecruit &&
                          BbsThreadRepository::IsExistOwnGuildThread(category, guild) > 0;
}

// --- Pages and threads

void BbsThreadListController::OnPaging(PagingType type) {
  // Stays 0 for Undefined and Reserved, which have no threads to count.
  int count = 0;
  if (focusTab == BbsTabViewType::Favorite) {
    count = BbsThreadRepository::CountByFavorite();
  } else if (focusTab != BbsTabViewType::Undefined && focusTab != BbsTabViewType::Reserved) {
    count = BbsThreadRepository::CountByCategory(static_cast<int>(focusTab));
  }
  // Turn comes before the view is told, as it settles page and lastPage along with the range.
  const auto [min, max] = Turn(type, count);
  mainView->SetGuildDataModel(ownGuildModel);
  mainView->SetPage(lastPage, page);
  mainView->Reload(focusTab, min, max);
  auto pages = Kvs::Instance().GetDataSync<BbsPageValue>();
  // Where no pages were stored yet, none is noted. ResetPages creates the entry.
  if (!pages) return;
  pages->pageDic[std::string(NameOf(focusTab))] = page;
  StoredValueBase::SetValue(*pages);
}

void BbsThreadListController::OnShowReply(int id, int guildDataId) {
  // Both are only remembered until the move to the replies, which passes them on.
  bbsThreadDataId = id;
  replyGuildDataId = guildDataId;
}

void BbsThreadListController::OnOpenReportThreadPopup(int id, const std::string& userName) {
  OnShowPopup("BbsReportThreadPopup", BbsReportInputData{id, userName});
}

void BbsThreadListController::OnReportThread(int id, const std::string& reason, Popup popupView) {
  const auto thank = [=, this](const Net::Http::Bbs::BbsReportThreadRes& answer) {
    // The row may have been turned away while the server answered, hence the test. The popup is
    // hidden first and the thanks follow, so that they don't overlap.
    if (const auto row = mainView->GetListItemByThreadIdNew(id)) row->SetThreadReportButtonActive(false);
    OnHidePopup(popupView, [=, this] {
      OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = answer.message});
    });
  };
  BbsApi::ReportThread({id, reason}, Guarded(this, thank), ShowErrors());
}

// --- Languages

std::vector<int> BbsThreadListController::Languages() const {
  std::vector<int> languages;
  // Sends the ticked ones alone; with nothing ticked the list is empty.
  for (const auto& [language, isTicked] : refineValue.FiilterTypeList)
    if (isTicked) languages.push_back(static_cast<int>(language));
  return languages;
}

void BbsThreadListController::SetRefineValue(BbsLanguageSelectValue value) {
  // Value and toggle change together here, so that the button shows whether the list is narrowed.
  refineValue = std::move(value);
  refineParts->SetIsRefineButtonToggle(IsEnableLanguageRefine());
}

void BbsThreadListController::OnClickLanguageSelectButton() {
  OnShowPopup(BbsConfig::LanguageSelectPopupName,
              BbsLanguageSelectPopupParts::InitData{.canMultiSelect = true,
                                                    .title = BbsConfig::ThreadListRefineTitle(),
                                                    .groupTitle = BbsConfig::ThreadListRefineGroupTitle(),
                                                    .selectValue = refineValue});
}

void BbsThreadListController::OnClickLanguageSelectOKButton(const std::map<LanguageUserCode, bool>& filterTypeList) {
  BbsLanguageSelectValue chosen;
  chosen.FiilterTypeList = filterTypeList;
  // Stored before it is moved away below, and read again on the next opening.
  StoredValueBase::SetValue(chosen);
  SetRefineValue(std::move(chosen));
  // These threads were fetched for the languages chosen before.
  EmptyThreads();
  if (focusTab == BbsTabViewType::Favorite)
    OnClickFavoriteTab(false);
  else
    OnClickCategoryTab(focusTab, false);
}

// --- Moves

void BbsThreadListController::OnTransitionSceneStart(const std::string& sceneName, LoadMode mode, Callback<> callback) {
  if (sceneName == NameOf(SceneType::BbsNewThread)) return OpenNewThread(callback);
  if (sceneName == NameOf(SceneType::BbsSearchThread))
    return OnTransitionSceneStart(sceneName, BbsSearchThreadInitialData{category, focusTab}, callback);
  if (sceneName == NameOf(SceneType::BbsReplyList)) {
    // Noted at the last moment, since the player may have scrolled until now. Initialize reads the
    // offset on return and Open applies it.
    UpdateCurrentInitialData(InitialData{category, focusTab, true, mainView->List().Offset()});
    return OnTransitionSceneStart(sceneName,
                                  BbsReplyListInitialData{category, focusTab, bbsThreadDataId, SceneType::BbsReplyList,
                                                          replyGuildDataId, isApplying},
                                  callback);
  }
  BbsThreadScreen::OnTransitionSceneStart(sceneName, mode, callback);
}

// Going back from here never leads into a thread again.
void BbsThreadListController::OnTransitionSceneBackStart() {
  const std::string from = GetBackScene();
  // The scene behind can be a thread or the form when the player came here from one of them.
  if (from == NameOf(SceneType::BbsReplyList) || from == NameOf(SceneType::BbsNewThread))
    return OnTransitionSceneStart(SceneType::Mypage);
  BbsThreadScreen::OnTransitionSceneBackStart();
}

// Empty if the player may post. The penalty counts on both boards; guild and authority matter only
// for GuildRecruit on the guilds' board, so a player looking for a guild needs none.
std::string BbsThreadListController::ReasonNotToPost() const {
  const auto penalty = Model::Penalty::PenaltyModelRepository::GetOwn();
  if (penalty && penalty->isPenaltyTime) return BbsConfig::RestrictedFuntion();
  if (!IsBoardOfGuilds() || category != BbsThreadCategoryType::GuildRecruit) return {};
  if (!ownGuildModel || !ownGuildModel->GuildDataModel().Exists()) return BbsConfig::CanNotPostNewThreadNotJoinGuild();
  return ownGuildModel->HaveAuthority() ? "" : BbsConfig::CanNotPostNewThreadUnAuthorized();
}

// On the guilds' board a new thread takes the place of the last one.
void BbsThreadListController::OpenNewThread(const Callback<>& callback) {
  const std::string reason = ReasonNotToPost();
  if (!reason.empty()) {
    RefuseTransition(callback);
    return OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = reason});
  }
  // A guild's thread and the player's own are told apart by the category, each with its own flag
  // from SetOwnFlags.
  const bool replaces = category == BbsThreadCategoryType::GuildRecruit ? isExistOwnGuildThread : isExistOwnThread;
  // Elsewhere a new thread replaces nothing, and no question is needed.
  if (!IsBoardOfGuilds() || !replaces) return Write(callback);
  // The first move ends here. If the player agrees, Write starts another one, with an empty
  // callback because the given one belongs to the refused move.
  RefuseTransition(callback);
  OnShowPopup(CommonOKPopupName,
              GeneralPopupView::InitData{.description = BbsConfig::NewThreadWarning(), .okAct = [this] { Write({}); }});
}

void BbsThreadListController::Write(const Callback<>& callback) {
  // Gives the guild along, which the form shows. From the favorites the category is Undefined, and
  // the form settles it.
  OnTransitionSceneStart(std::string(NameOf(SceneType::BbsNewThread)),
                         BbsNewThreadInitialData{category, focusTab, ownGuildModel}, callback);
}

}  // namespace Varek::Controller::Bbs
