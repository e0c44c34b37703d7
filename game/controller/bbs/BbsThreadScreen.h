#pragma once
#include "game/controller/common/BaseController.h"
#include "game/event_handler/bbs/BbsInitialData.h"
#include "game/view/bbs/BbsThreadRows.h"

namespace Varek::Controller::Bbs {

using namespace EventHandler::Bbs;

// The base of the board's screens that show threads: a page of twenty, of which one is opened or marked.
class BbsThreadScreen : public BaseController,
                        public IBbsPagingEventHandler,
                        public IBbsShowReplyEventHandler,
                        public IBbsFavoriteThreadEventHandler {
 public:
  bool IsAutoTransition() const override { return false; }
  void OnClickFavoriteThread(int id, bool isFavorite) override;

 protected:
  virtual Ref<BbsThreadListItemView> RowOf(int threadId) const = 0;

  // Threads from min up to max are the page's.
  struct Range {
    int min{}, max{};
  };
  Range Turn(PagingType type, int count);

  BbsThreadCategoryType category{};
  BbsTabViewType focusTab{};
  int page = 1, lastPage = -1;
  int bbsThreadDataId{};  // the one that is being opened
};

}  // namespace Varek::Controller::Bbs
