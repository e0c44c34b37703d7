#pragma once
#include "engine/ui/control/ListView.h"
#include "game/model/bbs/BbsThreadModel.h"
#include "game/view/bbs/BbsButtons.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/guild/GuildButtons.h"

// The threads of a list, a row each. Rows are used again for others.
namespace Varek::View::Bbs {

// --- The older board, and its search

// Shows at once what it was touched for; the screen takes that back when the server doesn't agree.
class BbsThreadFavoriteButton : public BaseButton<IBbsFavoriteThreadEventHandler> {
 public:
  void Setup(int id, bool isFavorite);
  void SetFavorite(bool isFavorite);

 private:
  void Execute(IBbsFavoriteThreadEventHandler& controller) override;

  WIRED(Image, favoriteImage);
  WIRED(Text, favoriteText);
  int Id{};
  bool IsFavorite{};
};

// One of the twelve pictures that a thread may have.
class BbsThreadIcon : public Component {
 public:
  static constexpr int MinIconId = 0, MaxIconId = 11;
  void SetImage(int iconId);  // none for another number

 private:
  WIRED_SELF(Image, image);
  AUTHORED(std::vector<std::string>, iconSpriteList);
};

class BbsThreadListItemView : public Component {
 public:
  int Id{};

  void Setup(const BbsThreadModel& model);
  void SetFavorite(bool isFavorite) { favoriteButton->SetFavorite(isFavorite); }
  // A long title takes several lines.
  float HeightFor(const BbsThreadModel& model) const;

 private:
  WIRED(BbsShowReplyButton, showReplyButton);
  WIRED(BbsThreadIcon, threadListIconImage);
  WIRED(Text, threadTitleText);
  WIRED(Text, languageText);
  WIRED(Text, updatedTimeText);
  WIRED(Text, replyCountText);
  WIRED(BbsThreadFavoriteButton, favoriteButton);
};

class BbsThreadScroller : public ListView, public IListSource {
 public:
  using Threads = std::vector<BbsThreadModel>;

  void ShowThreads(Threads shown);
  Ref<BbsThreadListItemView> RowOf(int threadId) const;

  int CellCount(ListView&) override { return static_cast<int>(threads.size()); }
  float CellSize(ListView&, int index) override { return itemView->HeightFor(threads[static_cast<size_t>(index)]); }
  Ref<SceneObject> CellAt(ListView&, int index) override;

 private:
  WIRED_TEMPLATE(BbsThreadListItemView, itemView);
  Threads threads;
};

// --- The guilds' board

class BbsThreadReportButton : public BaseButton<IBbsReportEventHandler> {
 public:
  void Setup(int id, const std::string& name) {
    threadId = id;
    userName = name;
  }

 private:
  void Execute(IBbsReportEventHandler& controller) override { controller.OnOpenReportThreadPopup(threadId, userName); }

  int threadId{};
  std::string userName;
};

class BbsThreadListItemViewNew : public Component {
 public:
  static constexpr int MaxCommentLines = 5;

  int Id{};
  std::string UserName;

  void Setup(const BbsThreadModel& model, const Ptr<GuildModel>& guildModel);  // the player's guild, if any
  void SetThreadReportButtonActive(bool isActive) { reportButton->GetObject().SetActive(isActive); }
  // Of more lines than there is room for, the last one is "...".
  static std::string ShapeComment(const std::string& comment, const TextStyle& style, float width);

 private:
  void SetIcon(const BbsThreadModel& model);
  void SetButtons(const BbsThreadModel& model, const Ptr<GuildModel>& guildModel);

  WIRED(BbsShowReplyButton, showReplyButton);
  WIRED(Image, threadListIconImage);
  WIRED(Text, userNameText);
  WIRED(Text, updatedTimeText);
  WIRED(Text, replyCountText);
  WIRED(Text, commentText);
  WIRED(BbsThreadReportButton, reportButton);
  WIRED(GuildJoinRequestButton, joinButton);
  WIRED(GuildInvitationButton, recruitButton);
  PictureLoad iconLoad;
};

class BbsThreadScrollerNew : public ListView {
 public:
  void ShowThreads(std::vector<BbsThreadModel> threads, Ptr<GuildModel> guildModel);
  Ref<BbsThreadListItemViewNew> RowOf(int threadId) const;

 private:
  WIRED_TEMPLATE(BbsThreadListItemViewNew, itemView);
};

}  // namespace Varek::View::Bbs

namespace Varek {
using View::Bbs::BbsThreadListItemView;
using View::Bbs::BbsThreadListItemViewNew;
using View::Bbs::BbsThreadScroller;
using View::Bbs::BbsThreadScrollerNew;
}  // namespace Varek
