#pragma once
#include "engine/motion/Particles.h"
#include "engine/ui/Text.h"
#include "game/view/quest_event_map/board/MapPieces.h"

// What stands on a scroll map. Markers, dots and figures are templates of QuestEventMapScrollView, and so are the
// effects that they place.
namespace Varek::View::QuestEventMap {

using Model::QuestOutBattle::QuestVarekStageModel;

// What the line under each stage tells.
enum class InformationViewType { None, MissionInformation, JoinInformation, Max };

class QuestEventMapScrollSelectStageButton : public BaseButton<IQuestEventMapScrollSelectStageEventHandler> {
 public:
  void SetData(const QuestVarekStageModel& stage);

 private:
  void Execute(IQuestEventMapScrollSelectStageEventHandler& controller) override {
    controller.OnQuestEventMapScrollSelectStageButtonClick(questStageMstId, stageStatus, isOpen, reasonMessage);
  }

  int questStageMstId{};
  QuestStageStatueType stageStatus{};
  bool isOpen{};
  std::string reasonMessage;  // why it can't be played
};

class QuestEventMapScrollChangeInformationButton
    : public ClickButton<
          &IQuestEventMapScrollChangeInformationEventHandler::OnQuestEventMapScrollChangeInformationButtonClick> {
 public:
  void Show(InformationViewType type);

 private:
  WIRED(Image, informationButtonImage);
  AUTHORED(std::vector<std::string>, informationSprites);  // by InformationViewType
};

// A dot on the way to a stage.
class QuestEventMapScrollSelectRouteParts : public Component {
 public:
  void SetEnable(bool enable, bool isNew);

 private:
  WIRED(Image, offImageObject);
  WIRED(Image, onImageObject);
  WIRED_TEMPLATE(Particles, newEffectObject);
};

// Goes with a number of stars; the particles only show where the player may go.
class QuestEventMapScrollSelectStageEffectParts : public Component {
 public:
  void SetStageParticle(bool canPlayStage) const;

 private:
  WIRED_LIST(Particles, stageParticleList, 0);
};

// A stage, with its stars and the line under it.
class QuestEventMapScrollSelectStageParts : public Component {
 public:
  using RoutePoints = std::vector<Ref<QuestEventMapScrollSelectRouteParts>>;
  static constexpr float RoutePointWaitTime = 0.2f;

  void Initialize(Ptr<QuestVarekStageModel> stage, std::optional<RoutePoints> routePoints);
  float RouteObjectLightUpTime() const {
    return routePointObjectList ? static_cast<float>(routePointObjectList->size() + 1) * RoutePointWaitTime : 0;
  }
  // A new one stays dark until its effect lights it.
  void PreparationNewEffectStage(bool isNew);
  bool IsNew() const { return isNewEffectFlag; }
  Routine ActionNewEffectStage();  // ends once the stage is lit; its light goes on for a while
  void ChangeInformationText(InformationViewType type);

 private:
  void SetLit(bool isLit);
  void SetMissionStar();
  Routine GlowOnAfter(Ref<Particles> first);

  WIRED(QuestEventMapScrollSelectStageButton, questSelectStageButton);
  WIRED(Image, offImage);
  WIRED(Image, onImage);
  WIRED_LIST(Image, missionStarObjectList, 3);
  WIRED(Image, informationTextParent);
  WIRED(Text, informationTitleText);
  WIRED(Text, informationCountText);
  WIRED_TEMPLATE(Particles, effectNewStageFirst);
  WIRED_TEMPLATE(Particles, effectNewStageLoop);                               // on a stage that waits to be cleared
  WIRED_LIST(QuestEventMapScrollSelectStageEffectParts, effectObjectList, 3);  // by the number of stars; templates, too

  Ptr<QuestVarekStageModel> questVarekStageModel;
  std::optional<RoutePoints> routePointObjectList;  // that lead here; the first stage has none
  bool isNewEffectFlag = false;
};

// One of the party that walks over the map.
class QuestEventMapScrollCharacterParts : public Component {
 public:
  void SetData(QuestLevelType level, int index, int place, bool isEmpty);
  // The places are those of the map's markers, in their order; the foremost member stands at the first one's place.
  void SetDisplayData(const std::vector<Vector2>& places, const QuestEventMapScrollCharacterParts& first);
  void PreparationNewEffectCharacter(bool isNew);
  bool IsNew() const { return isNewEffectFlag; }
  Routine ActionNewEffectCharacter();  // the entrance of a new one
  void ActionDefaultMove();

 private:
  void SetImage(QuestLevelType level, bool isEmpty);

  WIRED_SELF(Engine::Animator, characterAnimator);
  WIRED(Image, characterImage);
  WIRED_TEMPLATE(Particles, appearEffectObject);
  AUTHORED(std::string, noCharacterSprite);  // who has gone on has left this
  AUTHORED(std::vector<std::string>, normalCharacterList);
  AUTHORED(std::vector<std::string>, hardCharacterList);

  int characterIndex{};  // 0: in front
  int routeIndex{};      // of the marker that it stands on; below 0 before the first one
  bool isNewEffectFlag = false;
};

// Covers the map before the stand-by comes.
class QuestEventMapScrollFadeInParts : public Component {
 public:
  static constexpr float FadeTime = 0.1f, WaitTime = 0.01f;

  Routine StartFadeIn();

 private:
  WIRED(Image, fadeInTargetImage);
};

// The opening of the hole. The ground changes while a part of the effect hides it.
class QuestEventMapScrollEffectCallback : public Component {
 public:
  bool IsAlive() const;
  void SetCallback(Callback<> callback);

 private:
  WIRED(Particles, parentParticle);
  WIRED(Particles, delayTargetParticle);  // its first burst is the moment
};

// A copy of a template that is to be seen.
template <class T>
Ref<T> PlaceShown(const Ref<T>& origin, SceneObject& parent, Vector2 position = {}) {
  const auto copy = PlaceCopy(origin, parent, position);
  copy->GetObject().SetActive(true);
  return copy;
}

}  // namespace Varek::View::QuestEventMap
