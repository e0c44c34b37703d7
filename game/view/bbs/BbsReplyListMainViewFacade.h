#pragma once
#include "engine/ui/CanvasGroup.h"
#include "game/view/bbs/BbsReplyRows.h"
#include "game/view/common/button/ButtonAnimationTrigger.h"
#include "game/view/common/text/CountedInputField.h"

namespace Varek::View::Bbs::ReplyList {

class BbsNewReplyButton : public ClickButton<&IBbsReplyListEventHandler::OnNewReply> {};
class BbsOpenReplyFormButton : public ClickButton<&IBbsReplyListEventHandler::OnOpenReplyForm> {};
class BbsResBackButtonButton : public ClickButton<&IBbsReplyListEventHandler::OnResBackButton> {};

// Opens something below it, and closes that again.
class BbsReplyListPullButton : public Button {
 public:
  bool IsOpen() const { return isOpen; }
  void SetOpen(bool value);
  void Switch() { SetOpen(!isOpen); }

 private:
  WIRED(Image, onImage);   // while it is closed
  WIRED(Image, offImage);  // while it is open
  bool isOpen{};
};

// A page of a thread's replies, the newest first. The first page begins with the thread's own words, which can be
// opened over the others too.
class BbsReplyListMainViewFacade : public Component {
 public:
  using Replies = BbsReplyScroller::Replies;

  void Initialize(Ptr<BbsThreadModel> thread);
  // Of the thread's replies, of which the newest has the last number, those of a page. A number other than 0 is that of
  // the reply to be seen.
  void Setup(const Replies& models, int current, int lastNumber, int number, bool isUpdatePage);
  void SetPageText(int max) { bbsCommentListPagerParts->SetPage(max, currentPage); }
  void ShowMarks();  // and what the player has deleted elsewhere
  void OnSetBbsThreadButton(bool isBbsThreadOpen);
  void SetBottomButtonActive(bool isActive);

 private:
  void OnCreate() override;
  Replies PageOf(const Replies& models, int lastNumber) const;

  WIRED(Text, threadTitleText);  // on the older board
  WIRED(BbsReplyScroller, scroller);
  WIRED(BbsPagerParts, bbsCommentListPagerParts);
  WIRED(BbsOpenReplyFormButton, postingButtonParts);
  WIRED(BbsReplyScroller, bbsOneThreadScrolView);
  WIRED(BbsReplyListPullButton, bbsThreadPullButton);

  Ptr<BbsThreadModel> thread;
  int currentPage{};
};

// All that answer a reply, the newest first, over the list from which the player has come.
class BbsReplyPopupView : public Component {
 public:
  void Open();
  void Close();
  void Setup(int threadId, int number);
  void LoadData(const ApiErrors& onError);
  void UpdateCurrentPage(const ApiErrors& onError);  // the same replies as they are now

 private:
  void Reload();

  WIRED_SELF(CanvasGroup, canvasGroup);
  WIRED(Text, titleText);
  WIRED(BbsReplyScroller, scroller);
  WIRED(BbsResBackButtonButton, resViewBackButton);

  int bbsThreadDataId{}, ownerNumber{};
  int minNumber{};  // from which the server is asked: 0 until it has answered once
  std::vector<int> numberList;
};

// The form for a reply, to the thread or to one of its replies.
class PostingCommentParts : public Component {
 public:
  void OnOpenPostingCommentParts() { GetObject().SetActive(true); }
  void OnClosePostingCommentParts() { GetObject().SetActive(false); }
  void SetUp(int number);  // 0: the thread itself
  std::string GetComment() const;
  int GetNumber() const { return ownerNumber; }

 private:
  void OnCreate() override;
  void EnablePosting(bool isEnabled);

  WIRED(CountedInputField, postingCommentInputField);
  WIRED(Button, closeButton);
  WIRED(BbsNewReplyButton, postingButton);
  WIRED_AS(ButtonAnimationTrigger, buttonAnimationTrigger, "postingButton");
  int ownerNumber{};
};

}  // namespace Varek::View::Bbs::ReplyList

namespace Varek {
using View::Bbs::ReplyList::BbsReplyListMainViewFacade;
using View::Bbs::ReplyList::BbsReplyPopupView;
using View::Bbs::ReplyList::PostingCommentParts;
}  // namespace Varek
