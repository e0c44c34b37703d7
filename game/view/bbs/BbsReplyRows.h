#pragma once
#include "engine/ui/control/ListView.h"
#include "game/event_handler/bbs/BbsEvents.h"
#include "game/model/bbs/BbsReplyModel.h"
#include "game/model/bbs/BbsThreadModel.h"
#include "game/view/bbs/BbsThreadRows.h"

// A thread's own words and its replies, on the thread's page and in conversations.
namespace Varek::View::Bbs {

using namespace EventHandler::Bbs;

// Tells the screen for what it was set up: SetUp takes what the operation takes.
template <auto Operation>
class BbsReplyButton;
template <class... T, void (IBbsReplyListEventHandler::*Operation)(T...)>
class BbsReplyButton<Operation> : public BaseButton<IBbsReplyListEventHandler> {
 public:
  void SetUp(T... value) { values = {value...}; }

 protected:
  void Execute(IBbsReplyListEventHandler& controller) override {
    std::apply([&](T... value) { (controller.*Operation)(value...); }, values);
  }

 private:
  std::tuple<T...> values{};
};

class BbsConversationButton : public BbsReplyButton<&IBbsReplyListEventHandler::OnConversation> {};
class BbsShowConversationButton : public BbsReplyButton<&IBbsReplyListEventHandler::OnShowConversation> {};
class BbsDeletePopupButton : public BbsReplyButton<&IBbsReplyListEventHandler::OnOpenDeletePopup> {};
class BbsOrgPlayerNameButton : public BbsReplyButton<&IBbsReplyListEventHandler::OnClickOrgPlayerName> {};
class BbsPlayerNameButton : public BbsReplyButton<&IBbsReplyListEventHandler::OnPlayerName> {};

class BbsPlayerIconButton : public BaseButton<IBbsReplyListEventHandler, IBbsReplyListEventHandler> {
 public:
  void SetUserId(int value) { userId = value; }

 private:
  void ExecuteClick(IBbsReplyListEventHandler& controller) override { controller.OnPlayerName(userId); }
  void ExecutePress(IBbsReplyListEventHandler& controller) override { controller.OnPressPlayerIcon(userId); }

  int userId{};
};

class BbsReplyReportButton : public BaseButton<IBbsReportEventHandler> {
 public:
  void Setup(int id, const std::string& name) {
    replyId = id;
    userName = name;
  }

 private:
  void Execute(IBbsReportEventHandler& controller) override { controller.OnOpenReportReplyPopup(replyId, userName); }

  int replyId{};
  std::string userName;
};

// Shows a reply, or what its thread began with. It is as high as its words need.
class BbsReplyListItemView : public Component {
 public:
  // A read-only one stands in a conversation, and leads nowhere else in the thread.
  void Setup(const BbsReplyModel& model, bool readOnlyItem);
  void Setup(const BbsThreadModel& thread, bool isAlone);  // alone it is only read and reported
  float HeightFor(const BbsReplyModel& model) const;
  float HeightFor(const BbsThreadModel& thread) const;

  // Of those from more than a year ago only the day, with its year; deleted ones have it while they are new.
  static std::string TimeText(DateTime time, bool isDeleted = false);

 private:
  struct Shown {
    bool isOwn{}, hasFooter{}, isAnswer{}, canDelete{}, canReport{}, canAnswer{}, canShowConversation{};
    bool canReportThread{}, canJoin{}, canRecruit{};
  };
  void Show(const Shown& parts);
  void ShowPoster(int userId, const std::string& name, const std::string& time, const std::string& comment,
                  bool isAlone);
  float HeightFor(const std::string& comment, bool hasButtons) const;

  WIRED(Image, bbsBgImage);
  WIRED(BbsPlayerIconButton, bbsIconParts);
  WIRED(Image, replyListIconImage);
  WIRED(BbsPlayerNameButton, userNameButton);
  WIRED(Text, userNameValueText);
  WIRED(Text, createTimeValueText);
  WIRED(BbsOrgPlayerNameButton, bbsReplyUserButton);
  WIRED(Text, bbsCommentValueText);
  WIRED(SceneObject, bbsCommentFooter);
  WIRED(Text, replyCountValueText);
  WIRED(BbsShowConversationButton, showConversationButton);
  WIRED(BbsDeletePopupButton, deleteButton);
  WIRED(BbsReplyReportButton, replyReportButton);
  WIRED(BbsThreadReportButton, threadReportButton);
  WIRED(BbsConversationButton, conversationButton);
  WIRED(GuildInvitationButton, guildRecruitButton);
  WIRED(GuildJoinRequestButton, guildJoinButton);
  AUTHORED(std::vector<std::string>, bgImageList);  // the player's own, and those of others
  PictureLoad iconLoad;
};

class BbsReplyScroller : public ListView, public IListSource {
 public:
  using Replies = std::vector<BbsReplyModel>;

  // The thread's own words come first, if it is given.
  void ShowReplies(Replies shown, Ptr<BbsThreadModel> shownThread, bool readOnlyItem);
  void JumpToReply(int number);
  // Shows them as they are on the device now; what the player sees stays where it is.
  void ReadAgain();

  int CellCount(ListView&) override { return static_cast<int>(replies.size()) + (thread ? 1 : 0); }
  float CellSize(ListView&, int index) override;
  Ref<SceneObject> CellAt(ListView&, int index) override;

 private:
  const BbsReplyModel* ReplyAt(int index) const;  // none for the thread's place

  WIRED_TEMPLATE(BbsReplyListItemView, itemView);
  Replies replies;
  Ptr<BbsThreadModel> thread;
  bool isReadOnly{};
};

}  // namespace Varek::View::Bbs

namespace Varek {
using View::Bbs::BbsReplyListItemView;
using View::Bbs::BbsReplyScroller;
}  // namespace Varek
