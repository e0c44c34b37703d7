#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/model/mst/TipsMstModel.h"

namespace Varek::View::CommonCanvas {

using Model::Mst::TipsMstModel;

// The pictures of hints, out of the asset bundles of the player's language. None when there is none.
struct TipsAssetLoader {
  static RoutineOf<SpritePtr> LoadSprite(TipsMstModel tip);
  static RoutineOf<SpritePtr> LoadCharacterTipsSprite(TipsMstModel tip);
  static std::string BundleOf(const TipsMstModel& tip);
};

// A page with a hint.
class TipsView : public Component {
 public:
  virtual void Init(const TipsMstModel& tip) = 0;
};

class CaptureTipsView : public TipsView {
 public:
  void Init(const TipsMstModel& tip) override;

 private:
  Routine LoadPicture(TipsMstModel tip);

  WIRED(Text, tipsTitleText);
  WIRED(Image, tipsImage);
  WIRED(Text, tipsContentsText);
};

// About a character: the words are part of the picture.
class CharacterTipsView : public TipsView {
 public:
  void Init(const TipsMstModel& tip) override;

 private:
  Routine LoadPicture(TipsMstModel tip);

  WIRED(Image, characterImage);
};

}  // namespace Varek::View::CommonCanvas
