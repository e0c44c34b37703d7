// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "common/core/SceneSingleton.h"
#include "engine/stage/Camera.h"
#include "engine/ui/control/Button.h"
#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/manager/battle_common/SpriteCache.h"
#include "game/model/card/CardMstModel.h"
#include "game/model/character/CharacterMstModel.h"
#include "game/view/character/battle/CharacterActionViewBase.h"
#include "game/view/common/stage/BattleBackgroundSpriteView.h"

// What could stand or move on the stage of a battle.
namespace Varek::View::Common {

// Stands on a figure and knows the view that makes it act in a battle. Where there is none it switches itself off.
class IsRenderedObjectView : public Component {
 public:
  Ref<Character::CharacterActionViewBase> characterActionView;

 protected:
  void OnStart() override {
    if (!characterActionView) characterActionView = GetComponentInParent<Character::CharacterActionViewBase>();
    if (!characterActionView) SetEnabled(false);
  }
};

// Lets a repeating picture run past, such as water or clouds.
class MaterialMove : public Component {
 protected:
  void OnUpdate() override {
    const double way = Time::Now() * rotationSpeed;
    const float offset = static_cast<float>(way - std::floor(way));  // the picture repeats
    if (isMovingX) xOffset = offset;
    if (isMovingY) yOffset = offset;
    picture->SetPart({xOffset, yOffset, tilingCount, 1});
  }

 private:
  WIRED_SELF(RawImage, picture);
  AUTHORED(float, rotationSpeed, 0);  // pictures a second
  AUTHORED(bool, isMovingX, false);
  AUTHORED(bool, isMovingY, false);
  AUTHORED(float, xOffset, 0);
  AUTHORED(float, yOffset, 0);
  AUTHORED(float, tilingCount, 10);  // how often it stands beside itself
};

// Shows one of several plants of a background.
class BackGroundPlantSet : public Component {
 public:
  // A type that it doesn't have hides them all.
  void ViewPlant(int type, const std::string& layerName, int layerNum);

  WIRED_LIST(SpriteRenderer, plantType, 0);
  AUTHORED(float, brightValue, 1.0f);
};

// Keeps its object turned to the target. Pictures are flat: to one behind them they show their back, which is mirrored.
class BgTargetLookat : public Component {
 public:
  Ref<SceneObject> target;

 protected:
  void OnUpdate() override {
    if (target)
      GetObject().GetTransform().SetMirrored(target->GetTransform().StagePosition().z <
                                             GetObject().GetTransform().StagePosition().z);
  }
};

// For developers: switches the cameras of effects off and on.
class EffectCameraCheckButton : public Component {
 public:
  void ShowEffectCameraChangeView();

  std::vector<Ref<Camera>> effectCameras;

 protected:
  void OnCreate() override { button->onClick.Add({this, &EffectCameraCheckButton::ShowEffectCameraChangeView}); }

 private:
  WIRED_SELF(Button, button);
  WIRED(Text, buttonText);
  bool switchesOn = false;
};

}  // namespace Varek::View::Common

namespace Varek::View::GvgBattle {

// A sky that never ends.
class BackSkyCloudScroll : public Component {
 public:
  AUTHORED(float, scrollSpeedX, 0.1f);  // pictures a second
  AUTHORED(float, scrollSpeedY, 0.1f);

 private:
  void OnUpdate() override;

  WIRED_SELF(SpriteRenderer, picture);  // its shader has to know of tiling
};

}  // namespace Varek::View::GvgBattle

namespace Varek::View::QuestBattle {

// A background without end for whoever moves it to the left: the part that has left is put ahead of the other.
class QuestBattleBackgroundView : public Component {
 public:
  WIRED_AS(SceneObject, backgroundPartsLeft, "BackgroundPartsLeft");
  WIRED_AS(SceneObject, backgroundPartsRight, "BackgroundPartsRight");

 private:
  void OnStart() override;
  void OnUpdate() override;

  float distance{}, targetLocalX{};
  Ref<SceneObject> nextMoveObject;
};

}  // namespace Varek::View::QuestBattle

namespace Varek::Manager::QuestBattle {

// Slides the background once each time its flag is raised.
class BackgroundScrollWhenStart : public Component {
 public:
  AUTHORED(float, SlideTime, 2.0f);
  AUTHORED(bool, ScrollBackGroundFlag, false);

 private:
  void OnUpdate() override;
  Routine MoveBackgroundCheck();

  WIRED_FOUND(View::Common::BattleBackgroundSpriteView, backgroundGroup, "backgroundGroup");
  TaskHandle nowMoving;
};

enum class FootholdSide { Left, Right };

// A place to stand on the stage: that of this component's object.
class FootholdPair : public Component {
 public:
  AUTHORED(int, number, 0);
  AUTHORED(FootholdSide, side, FootholdSide::Left);
  Vector3 defaultPos;
};

}  // namespace Varek::Manager::QuestBattle

namespace Varek::Manager::BattleCommon {

// Stands in a battle's scene, and keeps the small pictures of cards and jobs as long as that lasts.
class BattleAssetManager : public LuskoCommon::SceneSingleton<BattleAssetManager> {
 public:
  RoutineOf<SpritePtr> LoadCardSSprite(int mstId) {
    return LoadCardSSprite(CardMstModelRepository::GetByCardMstId(mstId));
  }
  RoutineOf<SpritePtr> LoadCardSSprite(const CardMstModel& card) {
    return cardSSpriteCache.Get(card->cardMstId, [card] { return CardAssetLoader::LoadCardSSprite(card); });
  }

  RoutineOf<SpritePtr> LoadCharacterBalloonIconSprite(int mstId) {
    return LoadCharacterBalloonIconSprite(CharacterMstModelRepository::GetByCharacterMstId(mstId));
  }
  RoutineOf<SpritePtr> LoadCharacterBalloonIconSprite(const CharacterMstModel& job) {
    return characterBalloonIconSpriteCache.Get(
        job->characterMstId, [job] { return CharacterAssetLoader::LoadCharacterBalloonIconSprite(job); });
  }

 private:
  SpriteCache<int> cardSSpriteCache, characterBalloonIconSpriteCache;
};

}  // namespace Varek::Manager::BattleCommon
