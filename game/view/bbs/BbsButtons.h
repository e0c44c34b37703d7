#pragma once
#include "game/event_handler/bbs/BbsEvents.h"
#include "game/view/common/button/TransitionButtons.h"

// What all screens of the bulletin board have in common.
namespace Varek::View::Bbs {

using namespace EventHandler::Bbs;

class BbsPagingButton : public BaseButton<IBbsPagingEventHandler> {
  AUTHORED(PagingType, pagingType, PagingType::None);
  void Execute(IBbsPagingEventHandler& controller) override { controller.OnPaging(pagingType); }
};

// "2 / 7" between the buttons that lead to other pages, of which those are seen that lead somewhere.
class BbsPagerParts : public Component {
 public:
  void SetPage(int max, int current);

 private:
  WIRED_LIST(BbsPagingButton, prevPageButtons, 2);
  WIRED(Text, pageCountText);
  WIRED_LIST(BbsPagingButton, nextPageButtons, 2);
};

// Opens a thread, after the screen has heard which one.
class BbsShowReplyButton : public TransitionSceneButton {
 public:
  void Setup(int id, int guild) {
    Id = id;
    GuildDataId = guild;
  }

 private:
  void Execute(ITransitionSceneStartEventHandler& controller) override;

  int Id{}, GuildDataId{};
};

class BbsShowThreadSearchButton : public TransitionSceneButton {
  void Execute(ITransitionSceneStartEventHandler& controller) override;
};

}  // namespace Varek::View::Bbs

namespace Varek {
using View::Bbs::BbsPagerParts;
using View::Bbs::BbsPagingButton;
using View::Bbs::BbsShowReplyButton;
using View::Bbs::BbsShowThreadSearchButton;
}  // namespace Varek
