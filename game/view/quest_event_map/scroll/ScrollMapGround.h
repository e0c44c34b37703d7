#pragma once
#include "engine/ui/Image.h"
#include "game/model/quest_out_battle/stage/QuestVarekStageModel.h"

namespace Varek::View::QuestEventMap {

// How far the player has come on a scroll map.
struct ScrollMapProgress {
  using Stages = std::vector<Ptr<Model::QuestOutBattle::QuestVarekStageModel>>;
  static constexpr int StageClearCountForHoleEffect = 9;  // on the normal level

  int clearCount{};   // stages whose first reward has been received
  int nextStageId{};  // the one behind them, if it can be played and hasn't been cleared; else 0
  bool isHoleOpen{};  // in the ground

  static ScrollMapProgress Of(const Stages& stages, QuestLevelType level);
};

// Its place then is that of its left end.
void HangOnLeftEdge(SceneObject& land);

// The land of a scroll map, on the map's screen and behind the stand-by.
class ScrollMapGround : public Component {
 public:
  // None, when it can't be had, leaves the land dark.
  void Show(const SpritePtr& picture);
  void SetHole(bool isOpen) { noHoleImageObject->GetObject().SetActive(!isOpen); }

 private:
  WIRED(Image, backgroundImage);
  WIRED(Image, noHoleImageObject);  // lies over the hole in the picture
};

}  // namespace Varek::View::QuestEventMap
