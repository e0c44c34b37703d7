#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/control/Button.h"
#include "game/model/chat/ChatStampMstModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/scroll/InfiniteScrollSnapSelector.h"

namespace Varek::View::Chat {

// The stamps that a chat offers, on pages of ten that the player turns. A place without a stamp stays empty.
class ChatStampPalette : public Component {
 public:
  static constexpr int stampPageNum = 10;
  Event<int> onTap;  // with the place

  // The callback runs when all pictures have come, or after 3 seconds.
  void Show(const std::vector<ChatStampMstModel>& stamps, Callback<> callback = {});

 private:
  struct Stamp : Button {
    WIRED(Image, stampImage);
    PictureLoad load;
  };
  struct Page : Component {
    WIRED_TEMPLATE(Stamp, stampTemplate);
  };
  static Routine AwaitPictures(Ref<ChatStampPalette> palette, Callback<> callback);

  WIRED(Common::InfiniteScrollSnapSelector, chatStampScrollViewSnapSelector);
  WIRED_TEMPLATE(Page, pageTemplate);
  int waiting = 0;  // pictures that are still to come
};

}  // namespace Varek::View::Chat
