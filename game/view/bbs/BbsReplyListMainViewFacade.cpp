/*
 * Shows a thread's replies page by page, the conversation around one reply in a view that slides
 * in from the left, and the form for an answer. The page gets its models from outside and cuts out
 * its own part, so Initialize must have supplied the thread before Setup shows page 1. The
 * conversation asks the server only for reply numbers and picks the replies themselves from the
 * local repository. The form remembers which reply it answers until its text is read.
 */
#include "game/view/bbs/BbsReplyListMainViewFacade.h"

#include <algorithm>

#include "engine/data/Text.h"
#include "engine/motion/Tween.h"
#include "game/config/bbs/BbsConfig.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/TextKey.h"
#include "game/net/bbs/BbsApi.h"
#include "game/util/PlayerText.h"

namespace Varek::View::Bbs::ReplyList {

void BbsReplyListPullButton::SetOpen(bool value) {
  isOpen = value;
  onImage->GetObject().SetActive(!isOpen);
  offImage->GetObject().SetActive(isOpen);
}

// --- The page

void BbsReplyListMainViewFacade::OnCreate() {
  bbsThreadPullButton->onClick.Add([this] { OnSetBbsThreadButton(!bbsThreadPullButton->IsOpen()); });
  OnSetBbsThreadButton(false);
}

// The thread's own words and the list take turns in being seen. The pager and the reply button
// belong to the list and go with it.
void BbsReplyListMainViewFacade::OnSetBbsThreadButton(bool isBbsThreadOpen) {
  bbsThreadPullButton->SetOpen(isBbsThreadOpen);
  bbsOneThreadScrolView->GetObject().SetActive(isBbsThreadOpen);
  scroller->GetObject().SetActive(!isBbsThreadOpen);
  SetBottomButtonActive(!isBbsThreadOpen);
}

void BbsReplyListMainViewFacade::SetBottomButtonActive(bool isActive) {
  bbsCommentListPagerParts->GetObject().SetActive(isActive);
  postingButtonParts->GetObject().SetActive(isActive);
}

void BbsReplyListMainViewFacade::Initialize(Ptr<BbsThreadModel> shown) {
  thread = std::move(shown);
  threadTitleText->GetObject().SetActive(
      !ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockBbsRepair));
  threadTitleText->SetText(WithoutEffect(thread->Title()));
  // This second scroller gets the thread without replies, for reading its words from any page.
  bbsOneThreadScrolView->ShowReplies({}, thread, true);
}

BbsReplyListMainViewFacade::Replies BbsReplyListMainViewFacade::PageOf(const Replies& models, int lastNumber) const {
  constexpr int size = Config::BbsConfig::ItemCountInPage;
  // Numbers fall towards older replies. If a page held 20 and the newest were 45, page 2 would
  // begin at 45 - 20 = 25 and page 3 at 5, where the minimum below cuts it to what is left. If the
  // number isn't among the models, the page is empty.
  const auto first = std::ranges::find(models, lastNumber - (currentPage - 1) * size, &BbsReplyModel::Number);
  return {first, first + std::min<ptrdiff_t>(size, models.end() - first)};
}

void BbsReplyListMainViewFacade::Setup(const Replies& models, int current, int lastNumber, int number,
                                       bool isUpdatePage) {
  // Stores the new page before PageOf reads it and compares the old one. As currentPage starts at
  // 0, a first call for page 1 counts as a shift and fills the list.
  const bool isShiftPage = std::exchange(currentPage, current) != current;
  if (isShiftPage || isUpdatePage)
    scroller->ShowReplies(PageOf(models, lastNumber), currentPage == 1 ? thread : nullptr, false);
  // Comes after the list is filled, since the reply to jump to may be on the page just shown.
  if (number != 0) scroller->JumpToReply(number);
}

void BbsReplyListMainViewFacade::ShowMarks() {
  scroller->ReadAgain();
  bbsOneThreadScrolView->ReadAgain();
}

// --- A conversation

static constexpr float away = -1200;  // to the left of any screen

void BbsReplyPopupView::Open() {
  constexpr float fadeTime = 0.6f, moveTime = 0.3f;
  // Stops a Close that is still running, whose last step would otherwise hide the view again.
  Tween::Kill(GetObject());
  auto& place = GetObject().GetTransform();
  // Only a hidden view starts from the left edge; one caught while closing turns back from where
  // it is.
  if (!GetObject().IsActive()) place.SetAnchoredPosition({away, place.AnchoredPosition().y});
  GetObject().SetActive(true);
  Tween::Fade(canvasGroup, 1, fadeTime);
  Tween::MoveX(GetObject(), 0, moveTime).SetEase(Ease::OutCirc);
}

void BbsReplyPopupView::Close() {
  constexpr float time = 0.3f;
  Tween::Kill(GetObject());
  Tween::Fade(canvasGroup, 0, time);
  // The object stays active until the motion ends, or the player wouldn't see it leave.
  Tween::MoveX(GetObject(), away, time).SetEase(Ease::InCirc).OnComplete([this] { GetObject().SetActive(false); });
}

void BbsReplyPopupView::Setup(int threadId, int number) {
  constexpr TextKey title{936122};
  bbsThreadDataId = threadId;
  ownerNumber = number;
  titleText->SetText(title(std::to_string(number)));
  // With no numbers Reload shows no replies, so the former conversation disappears before LoadData
  // brings the new one.
  numberList.clear();
  Reload();
}

void BbsReplyPopupView::LoadData(const ApiErrors& onError) {
  constexpr int newest = static_cast<int>(DateDirection::Newest);
  BbsApi::ConversationList({bbsThreadDataId, ownerNumber, minNumber, newest},
                           Guarded(this,
                                   [this, owner = ownerNumber](const std::vector<int>& numbers) {
                                     // The view may have been set up for another reply while the
                                     // request was under way; that late answer is dropped.
                                     if (owner != ownerNumber) return;
                                     numberList = numbers;
                                     minNumber = 1;
                                     Reload();
                                   }),
                           onError);
}

// What the player has done stands on the device already.
void BbsReplyPopupView::UpdateCurrentPage(const ApiErrors& onError) {
  constexpr int newer = static_cast<int>(DateDirection::Newer);
  BbsApi::ConversationList({bbsThreadDataId, ownerNumber, minNumber - 1, newer},
                           Guarded(this, [this](const auto&) { Reload(); }),
                           Guarded(this, [this, onError](const std::vector<BriscResError>& errors) {
                             Reload();
                             onError(errors);
                           }));
}

void BbsReplyPopupView::Reload() {
  auto replies = BbsReplyRepository::GetThreadAll(bbsThreadDataId);
  // The binary search needs numberList in ascending order, as it is kept just as the server sent
  // it. With numbers 4 and 9, replies 9, 7 and 4 shrink to 9 and 4 and keep their order.
  std::erase_if(replies, [this](const auto& reply) { return !std::ranges::binary_search(numberList, reply.Number()); });
  scroller->ShowReplies(std::move(replies), nullptr, true);
}

// --- The form

void PostingCommentParts::OnCreate() {
  closeButton->onClick.Add({this, &PostingCommentParts::OnClosePostingCommentParts});
  postingCommentInputField->onValueChanged.Add([this](const std::string& text) { EnablePosting(!text.empty()); });
}

// The button and its animation are switched together, so that a disabled button doesn't attract
// taps.
void PostingCommentParts::EnablePosting(bool isEnabled) {
  postingButton->SetInteractable(isEnabled);
  buttonAnimationTrigger->SetEnabled(isEnabled);
}

void PostingCommentParts::SetUp(int number) {
  ownerNumber = number;
  postingCommentInputField->SetText("");
  // An emptied form can't be sent, whether or not SetText raises onValueChanged.
  EnablePosting(false);
}

std::string PostingCommentParts::GetComment() const { return Trim(postingCommentInputField->GetText()); }

}  // namespace Varek::View::Bbs::ReplyList
