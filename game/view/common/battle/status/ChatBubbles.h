#pragma once
#include "common/core/TimedObjects.h"
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

// What a player says in a battle, over their character. Both end by themselves.
namespace Varek::View::Common {

class ChatTextView : public Component {
 public:
  Ref<Text> ChatText() const { return chatText; }
  void SetPinImage(bool isShown) {
    if (pinImage) pinImage->GetObject().SetActive(isShown);
  }

 private:
  WIRED(Text, chatText);
  WIRED_OPTIONAL(Image, pinImage);
  WIRED_SELF(DieByTime, end);
};

class ChatStampView : public Component {
 public:
  Ref<Image> Stamp() const { return stamp; }

 private:
  WIRED(Image, stamp);
  WIRED_SELF(DieByTime, end);
};

}  // namespace Varek::View::Common
