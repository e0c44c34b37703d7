/*
 * Builds a board out of copies, scrolls it and runs scripts on it. The setup calls remember what
 * they place in lists, and ResetDrawing destroys what these hold. The graph has to be built before
 * the spaces, the party, the status particles and the panels, since those look up their spaces in
 * it. A script goes to Prepare first; then PlayEventSequence plays it, cleans up and calls
 * onRunEnd, unless SafeTerminateEventSequence cuts it short.
 */
#include "game/view/quest_event_map/board/QuestEventMap2DView.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/core/scene/SceneManager.h"
#include "game/config/SceneType.h"

namespace Varek::View::QuestEventMap {

namespace {

// Where the canvases lie when no script or setting has moved them.
constexpr std::pair<MapRenderSettingsTarget, int> defaultSortingOrders[] = {
    {MapRenderSettingsTarget::Background, 0},    {MapRenderSettingsTarget::SpacesAndLines, 10},
    {MapRenderSettingsTarget::Installation, 20}, {MapRenderSettingsTarget::Party, 30},
    {MapRenderSettingsTarget::Particle, 40},     {MapRenderSettingsTarget::Screen, 50}};

constexpr Vector2 leftMiddle{0, 0.5f};

template <class T>
void DestroyAll(std::vector<Ref<T>>& list) {
  // The caller's list is empty before the first object goes, and references whose object is
  // already gone are skipped.
  for (const auto& each : std::exchange(list, {})) {
    if (!each) continue;
    // For a component, the object that it sits on is destroyed, so that nothing of the copy stays
    // behind.
    if constexpr (std::is_same_v<T, SceneObject>)
      each->DestroyNow();
    else
      each->GetObject().DestroyNow();
  }
}

// A board's sounds go on from its screen to the stand-by and back, and the view that has begun them may go on the way.
// They end at the latest when neither screen is left.
void EndWithBoards(const std::vector<SoundPlayData>& sounds) {
  // Allocated once and never freed: the scene listener stays registered and may need the list up
  // to the end of the program.
  static auto& begun = *new std::vector<SoundPlayData>;
  // The initializer of a static runs once, so there is one listener however often sounds are
  // added.
  static const bool isListening = [] {
    SceneManager::SceneUnloaded().Add([](const std::string&) {
      if (SceneManager::Get(NameOf(SceneType::QuestEventMap2D)) ||
          SceneManager::Get(NameOf(SceneType::QuestUnitStandBy)))
        return;
      for (const auto& sound : std::exchange(begun, {})) SoundManager::Instance()->Stop(sound);
    });
    return true;
  }();
  static_cast<void>(isListening);
  // A sound that several boards name is listed once and gets one Stop.
  for (const auto& sound : sounds)
    if (!std::ranges::count(begun, sound)) begun.push_back(sound);
}

void Play(const Ref<Particles>& particles) {
  if (!particles) return;
  for (const auto& fountain : particles->GetObject().GetComponentsInChildren<Particles>(true)) fountain->Play();
}

void Stop(const Ref<Particles>& particles) {
  if (!particles) return;
  for (const auto& fountain : particles->GetObject().GetComponentsInChildren<Particles>(true)) {
    fountain->Stop();
    fountain->Clear();
  }
}

Vector2 PositionOf(const Component& component) { return component.GetObject().GetTransform().AnchoredPosition(); }

}  // namespace

void QuestEventMap2DView::OnCreate() {
  scrollView->SetMovement(ScrollView::Movement::Clamped);
  auto& content = scrollView->scrollViewContent->GetObject().GetTransform();
  auto& map = Map().GetObject().GetTransform();
  // SetScrollPosition and GetScrollPosition rely on this layout: the content hangs by the middle
  // of its left edge, the map by its centre. With other anchors or pivots their sums would be off.
  for (auto* transform : {&content, &map}) transform->SetAnchors(leftMiddle, leftMiddle);
  content.SetPivot(leftMiddle);
  map.SetPivot({0.5f, 0.5f});
  ResetSortingOrders();
  SetCanvasesEnabled(false);
}

// --- Canvases

void QuestEventMap2DView::SetLayer(Layer value, int order) {
  layer = value;
  // The canvases hold sums with firstOrder, so they have to be set anew. That brings back the
  // default orders, too: whatever SetupRenderSettings has set before is lost, so it belongs after
  // this call.
  firstOrder = order;
  ResetSortingOrders();
}

Ref<Canvas> QuestEventMap2DView::CanvasOf(MapRenderSettingsTarget target) const {
  const auto& map = Map();
  switch (target) {
    using enum MapRenderSettingsTarget;
    case Background: return map.backgroundCanvas;
    case Particle: return map.particlesParent;
    case SpacesAndLines: return map.placementsParent;
    case Party: return map.partyParent;
    case Installation: return map.installationsParent;
    case Screen: return screenParent;
  }
  return {};
}

void QuestEventMap2DView::SetSortingOrder(MapRenderSettingsTarget target, int order) const {
  // With firstOrder at -100, the party's default of 30 becomes -70 and the screen's 50 becomes
  // -50.
  CanvasOf(target)->SetOrder(firstOrder + order);
}

void QuestEventMap2DView::ResetSortingOrders() {
  for (const auto& [target, order] : defaultSortingOrders) {
    CanvasOf(target)->SetLayer(layer);
    SetSortingOrder(target, order);
  }
}

void QuestEventMap2DView::SetCanvasesEnabled(bool isOn) {
  // The objects stay active and are only made transparent. Touches are switched along with that,
  // so that an unseen board does not catch them.
  group->SetAlpha(isOn ? 1 : 0);
  group->SetBlocksTouches(isOn);
}

// --- Building

void QuestEventMap2DView::SetBackgroundImage(const SpritePtr& sprite) {
  Map().backgroundImage->SetSprite(PictureOrDark(sprite));
}

void QuestEventMap2DView::SetupMapGraph(const MapConfig& config) { Map().mapGraph->Build(config); }

void QuestEventMap2DView::SetupSpace(int index, SpaceStatus status) {
  const auto space = Map().mapGraph->GetSpace(index);
  if (!space) return;
  space->SetStatus(status);
  space->button->Setup(index);
  // The connections that lead to a space follow its status, so they are updated together with it.
  for (const auto& connection : Map().mapGraph->GetConnectionsTo(index)) connection->SetVisibilityBySpaceStatus(status);
}

// Where nobody knows the player's place, that is the first space.
int QuestEventMap2DView::KnownSpace(int index) const {
  // With 5 spaces, 0 to 4 are kept, while -1 and 5 become the first primary space.
  return index >= 0 && index < Map().mapGraph->GetSpaceCount() ? index : MapConfig::firstPrimarySpaceIndex;
}

void QuestEventMap2DView::SetupParty(const std::vector<Ref<MapPartyCharacter>>& characterPrefabList,
                                     std::vector<Vector2> partyFormation, int setIndex) {
  Map().party->CreateParty(characterPrefabList, std::move(partyFormation));
  Map().party->SetCharactersPosition(*Map().mapGraph, KnownSpace(setIndex));
}

void QuestEventMap2DView::SetupScroll(Vector2 backgroundImageSize, Vector2 scrollLimitSize) {
  auto& map = Map().GetObject().GetTransform();
  map.SetSize(backgroundImageSize);
  // The map hangs by its centre, so half its width brings its left edge onto that of the content:
  // a map 2000 wide is placed at 1000.
  map.SetAnchoredPosition({backgroundImageSize.x / 2, 0});
  // The content has a size of its own, so the range of scrolling need not be that of the picture.
  scrollView->scrollViewContent->GetObject().GetTransform().SetSize(scrollLimitSize);
}

void QuestEventMap2DView::SetupControlPoints(const std::vector<Vector2>& positions) {
  for (const Vector2 position : positions) {
    const auto point = SceneObject::Create("ControlPoint", &Map().particlesParent->GetObject());
    point->GetTransform().SetAnchoredPosition(position);
    controlPointList.push_back(point);
  }
}

Ref<Particles> QuestEventMap2DView::PlaceParticles(const Ref<Particles>& origin, SceneObject& parent,
                                                   Vector2 position) const {
  const auto particles = PlaceCopy(origin, parent, position);
  // A copy that would start by itself has to stay quiet until Play is called for it.
  Stop(particles);
  return particles;
}

void QuestEventMap2DView::SetupDecorations(const std::vector<Ref<Particles>>& decorationParticleArray) {
  // The place of a decoration is part of its origin, so the copy takes over that position.
  for (const auto& origin : decorationParticleArray)
    decorationList.push_back(PlaceParticles(origin, Map().particlesParent->GetObject(), PositionOf(*origin)));
}

void QuestEventMap2DView::SetupMessageBox(const std::vector<MessageBoxSetupInfo>& setupInfoArray) {
  for (const auto& [origin, position] : setupInfoArray)
    messageBoxList.push_back(PlaceCopy(origin, screenParent->GetObject(), position));
}

void QuestEventMap2DView::SetupSpaceStatusParticles(const std::vector<Ref<Particles>>& originParticleArray) {
  for (int space = 0; const auto& origin : originParticleArray) {
    const auto place = Map().mapGraph->GetSpace(space++);
    // An entry is added even if there is nothing to place, which keeps the list's index equal to
    // the space's. With the origins {A, none, B}, B stays at index 2; Play and Stop skip the gap.
    auto& particles = spaceStatusParticleList.emplace_back();
    if (origin && place) particles = PlaceParticles(origin, Map().particlesParent->GetObject(), place->GetPosition());
  }
}

void QuestEventMap2DView::SetupRenderSettings(const std::vector<MapRenderSettingsCommandData>& commands) {
  for (const auto& command : commands) SetSortingOrder(command.renderTarget, command.orderInLayer);
}

void QuestEventMap2DView::SetupInstallation(const std::vector<InstallationSetupInfo>& setupInfoArray) {
  for (const auto& [origin, isValid, position] : setupInfoArray)
    installationList.emplace_back(PlaceCopy(origin, Map().installationsParent->GetObject(), position), isValid);
}

void QuestEventMap2DView::SetupSpaceUI(const Ref<MapStageInfoView>& stageInfoPrefab,
                                       const std::vector<MapStageInfoView::SetupArgument>& args) {
  for (int index = 0; const auto& argument : args) {
    const auto space = Map().mapGraph->GetSpace(index++);
    // Panels are matched to spaces by position, so arguments beyond the last space are dropped.
    if (!space) break;
    const auto panel = PlaceCopy(stageInfoPrefab, space->uiParent->GetObject());
    panel->Setup(argument);
    // A panel that is built after ChangeStageInfo still shows the type that was chosen last.
    panel->ChangeInfo(stageInfoType);
    stageInfoViewList.push_back(panel);
  }
}

void QuestEventMap2DView::ChangeStageInfo(Map2DStageInfoType type) {
  stageInfoType = type;
  for (const auto& panel : stageInfoViewList) panel->ChangeInfo(type);
}

void QuestEventMap2DView::SetupIndicatorParticle(int index, const Ref<Particles>& originParticle) {
  // The old indicator goes before the checks, so a call with an empty origin or an unknown index
  // removes it without a successor.
  if (indicatorParticle) indicatorParticle->GetObject().DestroyNow();
  // KnownSpace changes an index that is not in the graph, and that difference is what is tested.
  // With 5 spaces, -1 gets no indicator, whereas the party would be put on the first space.
  if (!originParticle || index != KnownSpace(index)) return;
  const auto space = Map().mapGraph->GetSpace(index);
  indicatorParticle = PlaceParticles(originParticle, Map().particlesParent->GetObject(), space->GetPosition());
}

void QuestEventMap2DView::SetupEndAndShow() {
  SetCanvasesEnabled(true);
  // Building may take several frames, so installations and decorations start only now that the
  // board is visible. Status particles and the indicator wait for ShowUIAndParticlesOnMap.
  for (const auto& installation : installationList) installation.Activate();
  for (const auto& decoration : decorationList) Play(decoration);
}

void QuestEventMap2DView::ResetDrawing() {
  // The callback is dropped and the script stopped before anything is destroyed. A routine that
  // still ran could otherwise reach for objects that are gone.
  onRunEnd = {};
  SafeTerminateEventSequence();
  DestroyAll(stageInfoViewList);
  DestroyAll(decorationList);
  DestroyAll(controlPointList);
  if (indicatorParticle) indicatorParticle->GetObject().DestroyNow();
  DestroyAll(spaceStatusParticleList);
  Map().mapGraph->Clear();
  Map().party->Clear();
  for (const auto& installation : std::exchange(installationList, {}))
    installation.animatorObject->GetObject().DestroyNow();
  DestroyAll(messageBoxList);
  Map().backgroundImage->SetColor(Color::White());
  DestroyAll(eventParticleList);
  // A scene that was cut off may have left the map enlarged.
  scrollView->scrollViewContent->GetObject().GetTransform().SetScale({1, 1});
  ResetSortingOrders();
  SetCanvasesEnabled(false);
}

// --- Scrolling

// The content hangs on the left edge of the screen, and the map's origin is the middle of the map.
void QuestEventMap2DView::SetScrollPosition(Vector2 position) {
  auto& content = scrollView->scrollViewContent->GetObject().GetTransform();
  const float screen = GetObject().GetTransform().Size().x, map = Map().GetObject().GetTransform().Size().x;
  const Vector2 scale = content.Scale();
  // With a screen 1000 wide, a map 2000 wide and a scale of 2, the point (200, 50) gives x = 500 -
  // 2 * (200 + 1000) = -1900 and y = -100.
  content.SetAnchoredPosition({screen / 2 - scale.x * (position.x + map / 2), -position.y * scale.y});
}

Vector2 QuestEventMap2DView::GetScrollPosition() const {
  const auto& content = scrollView->scrollViewContent->GetObject().GetTransform();
  const float screen = GetObject().GetTransform().Size().x, map = Map().GetObject().GetTransform().Size().x;
  const Vector2 scale = content.Scale(), at = content.AnchoredPosition();
  // The inverse of SetScrollPosition, which must be changed together with it. For the same screen
  // and map at a scale of 2, (-1900, -100) gives -(1000 + (-1900 - 500) / 2) = 200 and 100 / 2 =
  // 50.
  return {-(map / 2 + (at.x - screen / 2) / scale.x), -at.y / scale.y};
}

void QuestEventMap2DView::SetScrollPositionToSpaceAt(int index) {
  // An unknown index scrolls to the first primary space. The graph must have been built, since the
  // space is used straight away.
  SetScrollPosition(Map().mapGraph->GetSpace(KnownSpace(index))->GetPosition());
}

// --- What lives on the map between the scripts

void QuestEventMap2DView::ShowUIAndParticlesOnMap() {
  for (const auto& panel : stageInfoViewList) panel->Show();
  PlaySpaceStatusParticles();
}

void QuestEventMap2DView::PlaySpaceStatusParticles() {
  for (const auto& particles : spaceStatusParticleList) Play(particles);
  Play(indicatorParticle);
}

void QuestEventMap2DView::StopSpaceStatusParticles() {
  for (const auto& particles : spaceStatusParticleList) Stop(particles);
  Stop(indicatorParticle);
}

void QuestEventMap2DView::PlayEnvironmentSounds(const std::vector<SoundPlayData>& sounds) {
  environmentSoundPlayDataList.insert(environmentSoundPlayDataList.end(), sounds.begin(), sounds.end());
  EndWithBoards(sounds);
  const auto manager = SoundManager::Instance();
  // This goes through the whole list and not just the new sounds: one that has stopped since is
  // started again, and one that still plays is not started twice.
  for (const auto& sound : environmentSoundPlayDataList)
    if (!manager->IsPlaying(sound)) manager->Play(sound);
}

void QuestEventMap2DView::StopEnvironmentSounds() {
  for (const auto& sound : std::exchange(environmentSoundPlayDataList, {})) SoundManager::Instance()->Stop(sound);
}

// --- Scripts

void QuestEventMap2DView::ReadyForEvents(const CommandSequence& sequentialCommands) {
  Prepare(sequentialCommands);
  for (const auto& panel : stageInfoViewList) panel->Hide();
  StopSpaceStatusParticles();
}

TaskHandle QuestEventMap2DView::PlayEvents(Callback<> onEnd) {
  // The callback is stored before the task starts, so that a sequence that ends at once finds it.
  onRunEnd = std::move(onEnd);
  return runTask = StartTask(PlayEventSequence());
}

TaskHandle QuestEventMap2DView::PlayEventsImmediately(const CommandSequence& sequentialCommands, Callback<> onEnd) {
  // The earlier callback is taken out so that PlayEvents cannot overwrite it unheard. It runs
  // after its own script has been taken down and before the new one is prepared, so the two do not
  // mix.
  const auto earlier = std::exchange(onRunEnd, {});
  SafeTerminateEventSequence();
  if (earlier) Protect("the end of a board's script", earlier);
  Prepare(sequentialCommands);
  return PlayEvents(std::move(onEnd));
}

Routine QuestEventMap2DView::PlayEventSequence() {
  co_await run.Play(*this);
  // Cleaning up comes before the callback, so one that starts the next script meets no objects or
  // temporary characters of this one. The field is emptied before the call as well, which keeps a
  // callback that the next PlayEvents stores.
  CleanUpPostPlayEventSequence();
  if (const auto onEnd = std::exchange(onRunEnd, {})) onEnd();
}

// Runs after a natural end as well as after a cut, so it has to cope with a run that made nothing
// or is already cleaned up. Particles in eventParticleList are not touched here; ResetDrawing
// destroys them.
void QuestEventMap2DView::CleanUpPostPlayEventSequence() {
  for (const auto& [id, object] : std::exchange(eventAnimatorObjectDic, {}))
    if (object) object->GetObject().DestroyNow();
  while (Map().party->IsTemporaryCharacterValid()) Map().party->DestroyLeadTemporaryCharacter();
}

void QuestEventMap2DView::SafeTerminateEventSequence() {
  // The task is stopped first, so that PlayEventSequence cannot wake from the stopped run and go
  // on to its own end. onRunEnd is not called here: callers decide beforehand whether to drop it
  // or to run it themselves.
  runTask.Stop();
  run.Stop();
  Tween::Kill(this);
  CleanUpPostPlayEventSequence();
}

}  // namespace Varek::View::QuestEventMap
