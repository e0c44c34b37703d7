#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "game/Varek.h"

namespace Varek::Util {

// Holds the pictures of rooms. An id without a picture throws std::out_of_range.
class RoomAssetBundleTMP : public Component {
 public:
  SpritePtr GetRoomItemImage(int mstId) const { return roomItemImage.at(mstId - 1)->Sprite(); }
  SpritePtr GetRoomCardImage(int mstId) const { return roomcardImage.at(0)->Sprite(); }  // one for all of them

 private:
  WIRED_LIST(Image, roomItemImage, 0);
  WIRED_LIST(Image, roomcardImage, 1);
};

}  // namespace Varek::Util
