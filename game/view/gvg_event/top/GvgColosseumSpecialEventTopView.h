#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/web_view/WebViewButtons.h"

namespace Varek::View::GvgEvent {

// What the server has configured of the colosseum event. Without one it shows no words, and leads to all news.
class GvgColosseumSpecialEventTopView : public Component {
 public:
  void SetStartView() { GetObject().SetActive(false); }
  void SetParams();
  void SetGvgPointView(uint64_t point);
  static std::string GetDate(DateTime dateTime);  // of Japan's clock, as the player writes it

 private:
  WIRED(Image, infoImage);
  WIRED(Image, titleImage);
  WIRED(Text, titleText);
  WIRED(Text, ruleText);
  WIRED(Text, scheduleDateTimeText);
  WIRED(ShowWebViewPopupButton, ruleButton);
  WIRED_OPTIONAL(Text, pointText);
  AUTHORED(std::vector<std::string>, titleSprites);  // by language
  PictureLoad infoLoad;
};

}  // namespace Varek::View::GvgEvent

namespace Varek {
using View::GvgEvent::GvgColosseumSpecialEventTopView;
}
