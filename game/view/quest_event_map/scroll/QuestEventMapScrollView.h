#pragma once
#include "engine/ui/Canvas.h"
#include "engine/ui/control/ScrollView.h"
#include "game/view/quest_event_map/scroll/QuestEventMapScrollParts.h"
#include "game/view/quest_event_map/scroll/ScrollMapGround.h"
#include "game/view/quest_event_map/scroll/ScrollMapPath.h"

namespace Varek::View::QuestEventMap {

// How wide the land is while only some stages have been cleared.
struct ScrollRestrictionData {
  int restrictionClearStageCount{};  // it counts below so many
  float restrictionRange{};

  RECORD(ScrollRestrictionData, restrictionClearStageCount, restrictionRange)
};

// An event whose stages stand along a way over a wide land. A stage that has opened since the last visit is presented:
//
//   view->Initialize(stages, level, lastPlayedStage, {});
//   view->PreparationNewEffectStageAndCharacter(lastPresentedStage);
//   …  // the screen moves in
//   const int presented = co_await view->ActionNewEffectStageAndCharacter();  // 0: none
class QuestEventMapScrollView : public Component {
 public:
  using Stages = ScrollMapProgress::Stages;

  // Where the land is scrolled to.
  float AnchoredPosition() const { return scrollRect->mapContent->GetObject().GetTransform().AnchoredPosition().x; }
  void SetBackground(const SpritePtr& picture) { Map().ground->Show(picture); }
  // Takes away what was there before. Without a position the stage behind the last played one is in the middle.
  void Initialize(const Stages& stages, QuestLevelType level, int latestStageMstId,
                  std::optional<float> anchoredScrollPositionX);
  void ChangeInformation(InformationViewType type);
  void PreparationNewEffectStageAndCharacter(int lastQuestStageMstIdForNewEffect);
  RoutineOf<int> ActionNewEffectStageAndCharacter();
  Routine FadeIn() { return questEventMapScrollFadeInParts->StartFadeIn(); }

 private:
  static constexpr int NormalCharacterMaxCount = 4, HardCharacterMaxCount = 2, HardCharacterNewEffectCount = 1;

  class ScrollMapContent : public Component {
   public:
    WIRED(ScrollMapGround, ground);
    WIRED(SceneObject, particleSystemListParent);
    WIRED_LIST(Image, enemyObjectList, 3);  // until the hole opens
    WIRED(SceneObject, routeParent);
    WIRED(SceneObject, characterObjectParents);
  };
  class MapScroller : public ScrollView {
   public:
    WIRED_AS(ScrollMapContent, mapContent, "content");
  };

  void OnCreate() override;
  ScrollMapContent& Map() const { return *scrollRect->mapContent; }
  Ref<QuestEventMapScrollSelectStageParts> StageAt(int index) const {
    return questEventMapScrollSelectStagePartsList.at(static_cast<size_t>(index));
  }

  void BuildRoute(const Stages& stages);
  void CheckCreateCharacterObject(const Stages& stages, int stage, int place);
  float ScrollPositionOf(int stage) const;  // with that one in the middle
  void SetScrollRectPosition(float x);
  void SetScrollRestriction();
  void InitializeScrollRectPosition(const Stages& stages, int latestStageMstId);
  void PrepareCharacters(bool isPresenting);
  Routine MoveScrollNextQuest();
  Routine OpenHole();
  void ShowHole();

  WIRED_SELF(Canvas, canvas);
  WIRED(MapScroller, scrollRect);
  WIRED(QuestEventMapScrollFadeInParts, questEventMapScrollFadeInParts);
  WIRED_TEMPLATE(QuestEventMapScrollSelectRouteParts, questRoutePartsObject);
  WIRED_TEMPLATE(QuestEventMapScrollSelectStageParts, questPointPartsObject);
  WIRED_TEMPLATE(QuestEventMapScrollCharacterParts, characterParts);
  WIRED_TEMPLATE(QuestEventMapScrollEffectCallback, holeAppearParticleObject);
  WIRED_TEMPLATE(Particles, holeParticleObject);
  AUTHORED(int, TotalSplitNum, 70);  // stages and dots along the whole way
  AUTHORED(int, CharacterSplit, 2);  // of these between two of the party
  AUTHORED(std::vector<LinePointData>, linePointDataList);
  AUTHORED(std::vector<ScrollRestrictionData>, scrollRestrictionDataList);

  std::vector<Vector2> routePositions;  // of stages and dots, in their order
  std::vector<Ref<QuestEventMapScrollSelectStageParts>> questEventMapScrollSelectStagePartsList;
  std::vector<Ref<QuestEventMapScrollCharacterParts>> questEventMapScrollCharacterPartsList;
  ScrollMapProgress progress;
  QuestLevelType questLevelType{};
  bool isHoleEffectFlag = false;       // the hole opens while a stage is presented
  bool isNewEffectScrollMove = false;  // the map follows the way to that stage
  Ref<Particles> holeParticle;
};

}  // namespace Varek::View::QuestEventMap
