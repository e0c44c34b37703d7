/*
 * Shows one thread page by page from the replies stored on the device, and asks the server for a
 * page that isn't there in full. Replies are numbered upwards while page 1 holds the newest, so
 * the borders of the pages are counted down from lastNumber. Turning, jumping and refreshing share
 * one task, in which the latest wish replaces the one before. After writing, deleting or reporting
 * a reply, the conversation is refreshed if one is open, otherwise the page. A visit to a profile
 * leaves the page number in the scene's data, from which Open finds it again.
 */
#include "game/controller/bbs/BbsReplyListController.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "game/config/bbs/BbsConfig.h"
#include "game/controller/common/WordCheck.h"
#include "game/controller/common/screen/ScreenActions.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/profile/ProfileTopInitialData.h"
#include "game/global/InputFilter.h"
#include "game/global/language/TextKey.h"
#include "game/model/penalty/PenaltyModel.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Bbs {

SCENE("BbsReplyList", BbsReplyListController);

using Config::BbsConfig;
constexpr int pageSize = BbsConfig::ItemCountInPage;

void BbsReplyListController::Initialize(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return;
  category = initial->category;
  focusTab = initial->focusTab;
  bbsThreadDataId = initial->bbsThreadDataId;
  previousSceneName = initial->previousSceneName;
  isApplying = initial->isApplying;
  // Not yet currentPage, because the number of pages is known only after the first answer.
  pageLeft = initial->page;
}

// --- Opening

// A thread that can't be read leads back to where the player has come from.
Routine BbsReplyListController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  // Runs when the request fails, so that Open has nothing left to do then but return.
  const ApiErrors goBack = ShowErrors([this] { OnTransitionSceneBackStart(); });
  const auto answer =
      co_await BbsApi::ReplyList({bbsThreadDataId, 0, static_cast<int>(DateDirection::Newest)}, {}, goBack);
  if (!answer) co_return;
  const auto thread = BbsThreadRepository::GetByBbsThreadDataId(bbsThreadDataId);
  if (!thread) co_return OnTransitionSceneBackStart();

  bbsReplyModels = BbsReplyRepository::GetThreadAll(bbsThreadDataId);
  // Has to come before the first paging, since lastPage is -1 until then.
  GetLastPage();
  mainView->Initialize(thread);
  SetThreadTitleName(thread->Category());
  OnPaging(PagingType::FirstPage);
  co_await turning;  // should the other one fail, there is this page
  // The thread may have become shorter: who left page 5 and finds 3 pages lands on page 3. Page 1
  // is shown already.
  if (pageLeft > 1) co_await SetPage(std::min(pageLeft, lastPage), DateDirection::Newer, 0);
  co_await EndOfFrame();
  StartTransitionInAnimationWhenAnimationFinished();
}

// Counts from the highest number and not from the size of the list, as the device may hold only a
// part of the replies. With 20 on a page, number 40 makes (40 + 19) / 20 = 2 pages, 41 makes 3,
// and a thread without replies still has 1.
void BbsReplyListController::GetLastPage() {
  lastNumber = bbsReplyModels.empty() ? 0 : bbsReplyModels.front().Number();
  lastPage = std::max(1, (lastNumber + pageSize - 1) / pageSize);
}

void BbsReplyListController::SetThreadTitleName(BbsThreadCategoryType shown) {
  const auto title = BbsConfig::threadTitleDic.find(shown);
  if (title != BbsConfig::threadTitleDic.end()) titleText->SetText(TextKey{title->second}());
}

// --- Pages

void BbsReplyListController::OnPaging(PagingType type) {
  if (!IsEnabled()) return;
  ShowPage(TurnPage(type, currentPage, lastPage),
           type == PagingType::NextPage ? DateDirection::Older : DateDirection::Newer, 0);
}

void BbsReplyListController::OnClickOrgPlayerName(int number) {
  // The distance from the newest gives the page. If that is 45, reply 26 is on page (19 + 20) / 20
  // = 1 and reply 25 on page (20 + 20) / 20 = 2. A number of 0 or less leads nowhere.
  if (number > 0) JumpToData((std::abs(number - lastNumber) + pageSize) / pageSize, number);
}

void BbsReplyListController::ShowPage(int page, DateDirection direction, int number) {
  // Otherwise the late answer for an earlier page could be drawn over the one asked for last.
  turning.Stop();
  turning = StartTask(SetPage(page, direction, number));
}

// While a page can't be fetched, the player is still on the one that is shown.
Routine BbsReplyListController::SetPage(int page, DateDirection direction, int number) {
  if (!HasPage(page)) {
    // One above the highest number on the page. If the newest is 45, page 2 ends at 25, which
    // gives 26.
    const int above = lastNumber - (page - 1) * pageSize + 1;
    const auto answer =
        co_await BbsApi::ReplyList({bbsThreadDataId, above, static_cast<int>(direction)}, {}, ShowErrors());
    // currentPage is still the old one here, so it matches what is shown. A thread without replies
    // has no page to keep and goes on to draw an empty one.
    if (!answer && lastNumber > 0) co_return;
  }
  // Also what was deleted or reported in a conversation since.
  bbsReplyModels = BbsReplyRepository::GetThreadAll(bbsThreadDataId);
  // lastNumber isn't counted anew here, so the borders of the pages stay in place while the player
  // turns them.
  currentPage = page;
  mainView->Setup(bbsReplyModels, currentPage, lastNumber, number, false);
  mainView->SetPageText(lastPage);
}

// Of a thread that has grown since an earlier visit, only a part of a page may be there. One without replies is asked
// for its first.
bool BbsReplyListController::HasPage(int page) const {
  // If the newest is 45, page 1 holds 26 to 45, page 2 holds 6 to 25 and page 3 holds 1 to 5. The
  // last page is complete with its 5, hence the smaller of the two numbers below. A page beyond it
  // has a highest number below 1 and counts as missing.
  const int highest = lastNumber - (page - 1) * pageSize;
  const auto isOnPage = [=](int number) { return number <= highest && number > highest - pageSize; };
  return highest > 0 &&
         std::ranges::count_if(bbsReplyModels, isOnPage, &BbsReplyModel::Number) >= std::min(pageSize, highest);
}

// What the player has done stands on the device already, so that it shows even when the server doesn't answer.
Routine BbsReplyListController::UpdateCurrentPage() {
  // The number just below the page: 45 replies on page 1 give 25. On page 3 the result would be
  // -15 and is raised to 1. The upper bound must not be less than the lower one, which matters
  // when lastNumber is 0.
  const int from = std::clamp(lastNumber - currentPage * pageSize, 1, std::max(1, lastNumber));
  co_await BbsApi::ReplyList({bbsThreadDataId, from + 1, static_cast<int>(DateDirection::Newer)}, {}, ShowErrors());
  bbsReplyModels = BbsReplyRepository::GetThreadAll(bbsThreadDataId);
  // A new reply can add a page: with 40 there were 2, with 41 there are 3.
  GetLastPage();
  mainView->Setup(bbsReplyModels, currentPage, lastNumber, 0, true);
  mainView->SetPageText(lastPage);
}

void BbsReplyListController::UpdateOpenList() {
  if (bbsReplyPopupViewOpen) return bbsReplyPopupView->UpdateCurrentPage(ShowErrors());
  turning.Stop();
  turning = StartTask(UpdateCurrentPage());
}

// --- Conversations

void BbsReplyListController::OnShowConversation(int id, int number) {
  bbsReplyPopupView->Open();
  bbsReplyPopupView->Setup(bbsThreadDataId, number);
  bbsReplyPopupView->LoadData(ShowErrors());
  // From now on refreshes and the back key go to the conversation, until OnResBackButton.
  bbsReplyPopupViewOpen = true;
  mainView->SetBottomButtonActive(false);
}

void BbsReplyListController::OnResBackButton() {
  bbsReplyPopupView->Close();
  bbsReplyPopupViewOpen = false;
  mainView->SetBottomButtonActive(true);
  mainView->ShowMarks();
}

// The back key closes what lies over the page, before it leads away. A refused reply stays in the form.
void BbsReplyListController::OnPressAndroidBackKey() {
  const bool isWriting = postingCommentParts->GetObject().IsActive();
  // With a mask that blocks the key, or with nothing over the page, the base class decides.
  if (IEventMask::Instance()->BlocksBackKey() || !(isWriting || bbsReplyPopupViewOpen))
    return BaseController::OnPressAndroidBackKey();
  if (CloseByBackKey(*this)) return;
  // The form goes first. If it is open together with a conversation, the first press closes the
  // form and the next one the conversation.
  if (isWriting)
    postingCommentParts->OnClosePostingCommentParts();
  else
    OnResBackButton();
}

// --- Writing

void BbsReplyListController::OnOpenReplyForm() {
  const auto penalty = Model::Penalty::PenaltyModelRepository::GetOwn();
  // Without a stored penalty the player may write.
  if (penalty && penalty->isPenaltyTime)
    return OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = BbsConfig::RestrictedFuntion()});
  // 0 stands for no particular reply, where OnConversation gives the number of the one that is
  // answered.
  OpenForm(0);
}

void BbsReplyListController::OnConversation(int id, int number) { OpenForm(number); }

void BbsReplyListController::OpenForm(int number) {
  postingCommentParts->OnOpenPostingCommentParts();
  postingCommentParts->SetUp(number);
}

void BbsReplyListController::OnNewReply() {
  // While a reply is being sent, another touch is ignored, so that it isn't posted twice.
  if (!posting.IsRunning()) posting = StartTask(Post());
}

Routine BbsReplyListController::Post() {
  // Copied before the wait, so the text that was checked is the text that is sent.
  const std::string comment = postingCommentParts->GetComment();
  const auto last = BbsReplyRepository::GetLast(bbsThreadDataId);
  // Spaces and tags could hide a word.
  if (!co_await Common::MayPublish(InputFilter::TextFilter(comment, false))) co_return;
  const auto answer = co_await BbsApi::NewReply(
      {bbsThreadDataId, last ? last->Number() : 0, postingCommentParts->GetNumber(), comment}, {}, ShowErrors());
  if (!answer) co_return;
  // Reached only with an answer; until then the form keeps what was written.
  postingCommentParts->OnClosePostingCommentParts();
  UpdateOpenList();
}

void BbsReplyListController::OnOpenDeletePopup(int id) {
  constexpr TextKey question{936115};
  OnShowPopup(CommonQuestionPopupName,
              GeneralPopupView::InitData{.description = question(), .okAct = [=, this] { OnDeleteReply(id); }});
}

void BbsReplyListController::OnDeleteReply(int id) {
  const auto update = [this](const Net::Http::Bbs::BbsDeleteReplyRes&) { UpdateOpenList(); };
  BbsApi::DeleteReply({bbsThreadDataId, id}, Guarded(this, update), ShowErrors());
}

// --- Reports

void BbsReplyListController::OnOpenReportThreadPopup(int id, const std::string& userName) {
  OnShowPopup("BbsReportThreadPopup", BbsReportInputData{id, userName});
}
void BbsReplyListController::OnOpenReportReplyPopup(int id, const std::string& userName) {
  OnShowPopup("BbsReportReplyPopup", BbsReportInputData{id, userName});
}

void BbsReplyListController::Thank(const std::string& message, const Popup& popupView, Callback<> andThen) {
  // The thanks wait until the report popup is hidden. What follows them starts as soon as they are
  // shown, not when the player closes them.
  OnHidePopup(popupView, [=, this] {
    OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = message});
    andThen();
  });
}

void BbsReplyListController::OnReportReply(int id, const std::string& reason, Popup popupView) {
  const auto thank = [=, this](const Net::Http::Bbs::BbsReportReplyRes& answer) {
    // The popup is held by value, since the answer arrives after this method has returned.
    Thank(answer.message, popupView, [this] { UpdateOpenList(); });
  };
  BbsApi::ReportReply({bbsThreadDataId, id, reason}, Guarded(this, thank), ShowErrors());
}

void BbsReplyListController::OnReportThread(int id, const std::string& reason, Popup popupView) {
  const auto thank = [=, this](const Net::Http::Bbs::BbsReportThreadRes& answer) {
    // The replies haven't changed, so drawing the marks again is enough.
    Thank(answer.message, popupView, [this] { mainView->ShowMarks(); });
  };
  BbsApi::ReportThread({id, reason}, Guarded(this, thank), ShowErrors());
}

// --- Moves

void BbsReplyListController::OnPlayerName(int id) {
  // Kept for a move that names the profile scene but not the player.
  userId = id;
  TransitToProfileTop(id);
}

void BbsReplyListController::TransitToProfileTop(int id) {
  if (id == 0) return Log::Warning("ユーザIdが0のため遷移しない");
  const BaseInitialData entry = GetCurrentSceneInitialData();
  if (const auto* left = entry.As<InitialData>()) {
    // Changes a copy of the data the scene was opened with, so that thread, category and previous
    // scene are still there on return. Left on page 3, Initialize reads 3 into pageLeft and Open
    // turns to it.
    InitialData data = *left;
    data.page = currentPage;
    data.isApplying = isApplying;
    UpdateCurrentInitialData(data);
  }
  OnTransitionSceneStart(std::string(NameOf(SceneType::ProfileTop)), Profile::ProfileTopInitialData{id});
}

void BbsReplyListController::OnTransitionSceneStart(const std::string& sceneName, LoadMode mode, Callback<> callback) {
  if (sceneName == NameOf(SceneType::BbsThreadList)) {
    // The search lies right behind this screen, so going back shows it again instead of opening
    // the list.
    if (previousSceneName == SceneType::BbsSearchThread) return OnTransitionSceneBackStart();
    return OnTransitionSceneStart(sceneName, BbsThreadListInitialData{category, focusTab, true}, callback);
  }
  if (sceneName == NameOf(SceneType::ProfileTop)) {
    // Nobody was touched yet. The move is refused, and the call below only logs.
    if (userId == 0) RefuseTransition(callback);
    return TransitToProfileTop(userId);
  }
  BaseController::OnTransitionSceneStart(sceneName, LoadMode::Additive, callback);
}

}  // namespace Varek::Controller::Bbs
