/*
 * Builds a map of stages, dots and a walking party that scrolls sideways, and presents a newly
 * opened stage on it. Initialize works out progress and level first, since the party, the land's
 * width and the scroll position depend on them, and fills the marker and party lists.
 * PreparationNewEffectStageAndCharacter reads those lists and sets the flags that
 * ActionNewEffectStageAndCharacter plays out, so the three have to run in that order. The scroll
 * positions worked out here go through SetScrollRectPosition, which keeps them within the land.
 */
#include "game/view/quest_event_map/scroll/QuestEventMapScrollView.h"

#include "engine/motion/Tween.h"
#include "game/view/quest_event_map/scroll/QuestEventMapScrollSoundManager.h"

namespace Varek::View::QuestEventMap {

namespace {

constexpr int behindThePage = -100, beforeThePage = 100;
constexpr float pauseBeforeTheWay = 0.5f, pauseAfterTheHole = 1;

void DestroyAllIn(const Ref<SceneObject>& parent) {
  // Walks over a copy of the children, so that destroying them can't disturb the loop.
  for (auto* child : std::vector(parent->Children())) child->DestroyNow();
}

}  // namespace

void QuestEventMapScrollView::OnCreate() {
  // Map and cover share a layer, so their orders alone, -100 and 100, put the cover above the map
  // and leave room between them.
  canvas->SetLayer(Layer::MainUI);
  canvas->SetOrder(behindThePage);
  const auto cover = questEventMapScrollFadeInParts->GetObject().NeedComponent<Canvas>();
  cover->SetLayer(Layer::MainUI);
  cover->SetOrder(beforeThePage);
  HangOnLeftEdge(Map().GetObject());
}

// --- Building

void QuestEventMapScrollView::Initialize(const Stages& stages, QuestLevelType level, int latestStageMstId,
                                         std::optional<float> anchoredScrollPositionX) {
  progress = ScrollMapProgress::Of(stages, level);
  questLevelType = level;
  BuildRoute(stages);
  // The width has to be set before the position, because SetScrollRectPosition clamps against it.
  SetScrollRestriction();
  if (anchoredScrollPositionX)
    SetScrollRectPosition(*anchoredScrollPositionX);
  else
    InitializeScrollRectPosition(stages, latestStageMstId);
}

void QuestEventMapScrollView::BuildRoute(const Stages& stages) {
  DestroyAllIn(Map().routeParent);
  DestroyAllIn(Map().characterObjectParents);
  routePositions.clear();
  questEventMapScrollSelectStagePartsList.clear();
  questEventMapScrollCharacterPartsList.clear();

  using Dots = QuestEventMapScrollSelectStageParts::RoutePoints;
  std::optional<Dots> dots;  // to the next stage; there are none to the first
  for (const auto& [position, stage] : CreateRoute(linePointDataList, TotalSplitNum, static_cast<int>(stages.size()))) {
    routePositions.push_back(position);
    if (stage == ScrollMapPlace::dot) {
      dots->push_back(PlaceShown(questRoutePartsObject, *Map().routeParent, position));
      continue;
    }
    const auto marker = PlaceShown(questPointPartsObject, *Map().routeParent, position);
    // Hands over the dots gathered since the last marker and leaves an empty list for the next
    // stretch. The first place of a route is stage 0, so its marker gets no list, and there is one
    // before the first dot is pushed.
    marker->Initialize(stages[static_cast<size_t>(stage)], std::exchange(dots, Dots()));
    questEventMapScrollSelectStagePartsList.push_back(marker);
    CheckCreateCharacterObject(stages, stage, static_cast<int>(routePositions.size()) - 1);
  }
  // Waits until the whole route stands, because each member is given all the places and the
  // foremost member.
  for (const auto& member : questEventMapScrollCharacterPartsList)
    member->SetDisplayData(routePositions, *questEventMapScrollCharacterPartsList.front());
}

// The party stands on the last cleared stage before one that is open, or on the very last one.
void QuestEventMapScrollView::CheckCreateCharacterObject(const Stages& stages, int stage, int place) {
  const auto isOpen = [&](int index) { return stages[static_cast<size_t>(index)]->CanPlayStage(); };
  const auto isCleared = [&](int index) {
    return stages[static_cast<size_t>(index)]->questVarekStageDataModel.hasGotFirstReward;
  };
  const bool isLast = stage + 1 == std::ssize(stages), isHard = questLevelType == QuestLevelType::Hard;
  if (!isOpen(stage) || !isCleared(stage)) return;
  // A cleared stage whose successor is cleared too, or still locked, gets no party.
  if (!isLast && (!isOpen(stage + 1) || isCleared(stage + 1))) return;
  // On the normal level there is one member for each stage up to this one, at most four. If stage
  // 2 is at place 27 and the split is 2, three members get the places 27, 25 and 23. Near the
  // start a place can fall below 0.
  const int count = isHard ? HardCharacterMaxCount : std::min(stage + 1, NormalCharacterMaxCount);
  for (int index = 0; index < count; index++) {
    const auto member = PlaceShown(characterParts, *Map().characterObjectParents);
    member->SetData(questLevelType, index, place - index * CharacterSplit, isLast && !isHard);
    questEventMapScrollCharacterPartsList.push_back(member);
  }
}

void QuestEventMapScrollView::ChangeInformation(InformationViewType type) {
  for (const auto& stage : questEventMapScrollSelectStagePartsList) stage->ChangeInformationText(type);
}

// --- Scrolling

void QuestEventMapScrollView::SetScrollRectPosition(float x) {
  auto& content = Map().GetObject().GetTransform();
  // A view of 1000 over a land of 3000 lets x run from -2000 to 0. If the land is narrower than
  // the view, the minimum with 0 keeps the lower bound from exceeding the upper one, as std::clamp
  // requires, and x is 0.
  const float farthest = std::min(scrollRect->GetObject().GetTransform().Size().x - content.Size().x, 0.0f);
  content.SetAnchoredPosition({std::clamp(x, farthest, 0.0f), 0});
}

// The land moves left as x falls: in a view 1000 wide, a stage at 1200 needs 500 - 1200 = -700.
// The result may lie outside the land's range until SetScrollRectPosition clamps it.
float QuestEventMapScrollView::ScrollPositionOf(int stage) const {
  return scrollRect->GetObject().GetTransform().Size().x / 2 -
         StageAt(stage)->GetObject().GetTransform().AnchoredPosition().x;
}

void QuestEventMapScrollView::SetScrollRestriction() {
  auto& content = Map().GetObject().GetTransform();
  float width = Map().ground->GetObject().GetTransform().Size().x;
  const auto& restrictions = scrollRestrictionDataList.Get();
  // The first record above the clear count wins, so the order of the list matters. With records
  // for 3 and then 6, two clears take the first, three take the second, and six leave the ground
  // its full width.
  const auto restriction = std::ranges::find_if(
      restrictions, [&](const auto& each) { return each.restrictionClearStageCount > progress.clearCount; });
  if (questLevelType != QuestLevelType::Hard && restriction != restrictions.end())
    width = restriction->restrictionRange;
  content.SetSize({width, content.Size().y});
}

// The stage behind the last played one comes into the middle, or else the last one that can be played.
void QuestEventMapScrollView::InitializeScrollRectPosition(const Stages& stages, int latestStageMstId) {
  // A route that couldn't be built has no marker to scroll to.
  if (questEventMapScrollSelectStagePartsList.empty()) return SetScrollRectPosition(0);
  const auto playable = std::ranges::count_if(stages, [](const auto& stage) { return stage->CanPlayStage(); });
  const auto latest = std::ranges::find(
      stages, latestStageMstId, [](const auto& stage) { return stage->questVarekStageDataModel.questStageMstId; });
  // The index plus 2 counts the stages up to the one behind the last played, and the playable ones
  // cap it. For index 3 with five playable stages the count is 5 and stage 4 is centred; with four
  // playable it stays at stage 3. This relies on the playable stages coming first in the list.
  const auto count = latest == stages.end() ? playable : std::min(latest - stages.begin() + 2, playable);
  SetScrollRectPosition(ScrollPositionOf(std::max(static_cast<int>(count) - 1, 0)));
}

// --- Presenting what is new

void QuestEventMapScrollView::PreparationNewEffectStageAndCharacter(int lastQuestStageMstIdForNewEffect) {
  const int cleared = progress.clearCount;
  const auto& stages = questEventMapScrollSelectStagePartsList;
  const bool isPresenting = cleared > 0 && cleared < std::ssize(stages) && progress.nextStageId != 0 &&
                            progress.nextStageId != lastQuestStageMstIdForNewEffect;
  for (int index = 0; const auto& stage : stages) stage->PreparationNewEffectStage(isPresenting && index++ == cleared);
  isNewEffectScrollMove = isPresenting;
  // Starts at the last cleared stage, from where MoveScrollNextQuest travels to the new one.
  if (isPresenting) SetScrollRectPosition(ScrollPositionOf(cleared - 1));
  PrepareCharacters(isPresenting);
  // If the ninth clear is being presented, the hole is held back for OpenHole; in other cases a
  // hole that is already open appears at once.
  isHoleEffectFlag = isPresenting && questLevelType == QuestLevelType::Normal &&
                     cleared == ScrollMapProgress::StageClearCountForHoleEffect;
  if (progress.isHoleOpen && !isHoleEffectFlag) ShowHole();
}

// The party grows with its first stages, by one on the normal level. On the hard one both come together.
void QuestEventMapScrollView::PrepareCharacters(bool isPresenting) {
  const bool isHard = questLevelType == QuestLevelType::Hard;
  const int last = isHard ? HardCharacterNewEffectCount : NormalCharacterMaxCount;
  for (int number = 1; const auto& member : questEventMapScrollCharacterPartsList) {
    // Members count from the front, so with three clears on the normal level the third one is new.
    // The others then wait for ActionNewEffectStageAndCharacter to start their default move;
    // beyond the limit nobody enters and they start it here.
    if (isPresenting && progress.clearCount <= last)
      member->PreparationNewEffectCharacter(isHard || number == progress.clearCount);
    else
      member->ActionDefaultMove();
    number++;
  }
}

// Entrances run side by side, and awaiting them in turn lasts as long as the longest. Only then
// does the whole party start its default move together. The scroll normally runs while the new
// stage lights up, but the hole waits until the scroll has arrived, and the stage waits for the
// hole.
RoutineOf<int> QuestEventMapScrollView::ActionNewEffectStageAndCharacter() {
  Log::Debug("NewCharacter演出開始");
  const auto party = questEventMapScrollCharacterPartsList;
  std::vector<TaskHandle> entrances;
  for (const auto& member : party)
    if (member->IsNew()) entrances.push_back(member->StartTask(member->ActionNewEffectCharacter()));
  for (const auto& entrance : entrances) co_await entrance;
  if (!entrances.empty())
    for (const auto& member : party) member->ActionDefaultMove();
  co_await Seconds(pauseBeforeTheWay);

  const auto way = StartTask(MoveScrollNextQuest());
  if (isHoleEffectFlag) {
    co_await way;
    co_await OpenHole();
  }
  Log::Debug("NewStage演出開始");
  int presented = 0;
  for (const auto& stage : questEventMapScrollSelectStagePartsList) {
    if (!stage->IsNew()) continue;
    co_await stage->StartTask(stage->ActionNewEffectStage());
    presented = progress.nextStageId;
  }
  co_await way;
  Log::Debug("New演出終了");
  co_return presented;
}

// It takes as long as the way to the new stage takes to light up.
Routine QuestEventMapScrollView::MoveScrollNextQuest() {
  // With nothing to present, clearCount may equal the number of stages, and StageAt would throw.
  if (!isNewEffectScrollMove) co_return;
  // Movement left over from the player's scrolling would compete with the tween for the position.
  scrollRect->StopMovement();
  const auto move = [this](float x) { SetScrollRectPosition(x); };
  // With nine dots before the stage the move takes (9 + 1) * 0.2 = 2 seconds.
  co_await Tween::Value(AnchoredPosition(), ScrollPositionOf(progress.clearCount),
                        StageAt(progress.clearCount)->RouteObjectLightUpTime(), move)
      .SetEase(Ease::Linear)
      .SetTarget(this);
}

Routine QuestEventMapScrollView::OpenHole() {
  Log::Debug("穴空く演出開始");
  const auto effect = PlaceShown(holeAppearParticleObject, *Map().particleSystemListParent);
  effect->SetCallback(Guarded(this, [this] { Map().ground->SetHole(true); }));
  QuestEventMapScrollSoundManager::PlaySE(QuestEventMapScrollSoundManager::SeType::HoleAppear);
  co_await NextFrame();
  co_await Until([effect] { return !effect->IsAlive(); });
  // The callback changes only the ground; this adds the lasting particles and takes the enemies
  // away.
  ShowHole();
  co_await Seconds(pauseAfterTheHole);
}

// May run repeatedly: the particles are placed once, and the other steps set fixed states.
void QuestEventMapScrollView::ShowHole() {
  isHoleEffectFlag = false;
  Map().ground->SetHole(true);
  if (!holeParticle) holeParticle = PlaceShown(holeParticleObject, *Map().particleSystemListParent);
  for (const auto& enemy : Map().enemyObjectList) enemy->GetObject().SetActive(false);
}

}  // namespace Varek::View::QuestEventMap
