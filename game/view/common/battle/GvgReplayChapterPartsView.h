#pragma once
#include "engine/data/DateTime.h"
#include "game/data/gvg_battle/GvgBattleTypes.h"
#include "game/event_handler/common/ScreenEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Common {

using Data::GvgBattle::ChapterType;
using Data::GvgBattle::DisplayChapterType;

// A moment of a recorded guild battle to which the player can go.
struct GvgReplayChapter {
  ChapterType type{};
  DateTime time;
  int artMstId{};  // of an art's chapter

  GvgReplayChapter(ChapterType type, DateTime time) : type(type), time(time) {}
};

// The mark of a chapter on the bar of a replay: that of the guild on the right hangs below, all others stand above. Its
// picture grows, and an art's icon shows, while the bar has been moved near it. Touches are its bar's affair.
class GvgReplayChapterPartsView : public BaseButton<EventHandler::Card::ICardViewClickEventHandler,
                                                    EventHandler::Card::ICardViewPressEventHandler> {
 public:
  static constexpr float FocusSize = 1, UnFocusSize = 0.7f;

  void Initialize(Vector2 position, GvgReplayChapter chapter);
  void ChangeDisplay(DisplayChapterType displayType);
  void SetFocus(bool isTrue);
  const GvgReplayChapter& Chapter() const { return chapter.value(); }
  bool IsBelow() const { return lowerMarkerImage->GetObject().IsActiveSelf(); }

 private:
  WIRED(Image, upperMarkerImage);
  WIRED(Image, lowerMarkerImage);
  WIRED(Image, upperArtImage);
  WIRED(Image, lowerArtImage);
  WIRED(SceneObject, upperArtMaskImage);  // a frame around the icon
  WIRED(SceneObject, lowerArtMaskImage);
  WIRED(Text, upperMarkerText);
  AUTHORED(std::vector<std::string>, chapterSprites);  // by type

  std::optional<GvgReplayChapter> chapter;
  bool isFocus{};
};

}  // namespace Varek::View::Common
