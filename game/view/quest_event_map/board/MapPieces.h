#pragma once
#include "engine/motion/Animator.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "game/event_handler/quest_event_map/QuestEventMapEvents.h"
#include "game/model/quest_out_battle/area/SpaceStatus.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::Model::QuestOutBattle {
struct QuestVarekStageModel;
}

// What stands on an event's board. Each piece is a template of the board's MapConfig, from which the board makes
// copies.
namespace Varek::View::QuestEventMap {

using Model::QuestOutBattle::QuestStageStatueType;
using Model::QuestOutBattle::SpaceStatus;

struct MapUtility {
  static SpaceStatus ConvertToSpaceStatus(bool canPlayStage, bool hasGotFirstReward, QuestStageStatueType stageStatus);
  static SpaceStatus ConvertToSpaceStatus(const Model::QuestOutBattle::QuestVarekStageModel& stage);

  // Plays a state once through, or as long as no other one takes its place. With isAutoDisabled the animator rests
  // afterwards. It always ends, also for a state that the animator lacks or whose object is hidden.
  static Routine PlayAnimatorAnimation(Ref<Animator> animator, std::string stateName, bool isAutoDisabled);
};

// The picture of a map, or a dark ground when that can't be had.
SpritePtr PictureOrDark(const SpritePtr& picture);

// A copy of a template. Its place counts from the middle of the parent.
template <class T>
Ref<T> PlaceCopy(const Ref<T>& origin, SceneObject& parent, Vector2 position = {}) {
  const auto copy = Instantiate(origin, &parent);
  copy->GetObject().GetTransform().SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
  copy->GetObject().GetTransform().SetAnchoredPosition(position);
  return copy;
}

class MapAnimatorObject : public Component {
 public:
  WIRED_SELF(Engine::Animator, animator);
};

class QuestEventMap2DSelectStageButton : public BaseButton<IQuestEventMap2DSelectStageEventHandler> {
 public:
  void Setup(int value) { index = value; }

 private:
  void Execute(IQuestEventMap2DSelectStageEventHandler& controller) override { controller.OnClick(index); }

  int index{};
};

class QuestEventMap2DChangeStageInfoButton : public ClickButton<&IQuestEventMap2DChangeStageInfoEventHandler::OnClick> {
};

// The place of a stage. Its picture shows how far the player has come there.
class MapSpace : public Component {
 public:
  WIRED(Image, spaceImage);
  WIRED(QuestEventMap2DSelectStageButton, button);
  WIRED(CanvasGroup, uiParent);  // for the panel about the stage
  WIRED_SELF(Engine::Animator, animator);

  Vector2 GetPosition() const { return GetObject().GetTransform().AnchoredPosition(); }
  void SetPosition(Vector2 pos) { GetObject().GetTransform().SetAnchoredPosition(pos); }
  // A status without a picture hides the space, but not the panel.
  void SetStatus(SpaceStatus status);

 private:
  AUTHORED(std::vector<std::string>, spaceEachStatusSpriteArray);  // by SpaceStatus; "": none
};

// A line between two spaces, which can grow from the first to the second.
class MapSpaceConnection : public Component {
 public:
  void Connect(Ref<MapSpace> start, Ref<MapSpace> end, bool isStaticLine);

  float CalcTotalDistance() const;
  Vector2 GetPosition(float t) const;  // 0: on the first space, 1: on the second
  void SetVisibilityRate(float rate);  // a static line is always drawn whole
  void SetVisibilityBySpaceStatus(SpaceStatus status);

 private:
  WIRED(Image, lineImage);  // its pivot is where the line begins
  Ref<MapSpace> startSpace, endSpace;
  bool isStatic = false;
};

// Scenery that shows while its condition holds.
struct MapInstallation {
  Ref<MapAnimatorObject> animatorObject;
  bool isValid{};

  MapInstallation(Ref<MapAnimatorObject> object, bool isValid);
  void Activate() const;
};

}  // namespace Varek::View::QuestEventMap
