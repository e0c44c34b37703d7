#pragma once
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/control/ScrollView.h"
#include "game/view/quest_event_map/board/QuestEventMap2DEvents.h"

namespace Varek::View::QuestEventMap {

// The board of an event. Its owner builds it from a MapConfig, step by step and over some frames, and shows it; then it
// plays the scripts that it is given. ResetDrawing makes room for the next one.
//
//   view->SetupMapGraph(*config);  …  view->SetupScroll(…);  …  view->SetupEndAndShow();
//   view->ReadyForEvents(config->GenerateSpaceEventCommandSequence(3));
//   co_await view->PlayEvents();
//   view->ShowUIAndParticlesOnMap();
class QuestEventMap2DView : public Component {
 public:
  using CommandSequence = MapConfig::CommandSequence;
  struct InstallationSetupInfo {
    Ref<MapAnimatorObject> origin;
    bool isValid{};
    Vector2 position;
  };
  using MessageBoxSetupInfo = MapConfig::PlacedMessageBox;

  // Moves all its canvases in front of what has that order in the layer. Scripts count their orders from there, too.
  void SetLayer(Layer layer, int order);

  // --- Building

  void SetCanvasesEnabled(bool isOn);
  void SetBackgroundImage(const SpritePtr& sprite);
  void SetupMapGraph(const MapConfig& config);
  void SetupSpace(int index, SpaceStatus status);
  void SetupParty(const std::vector<Ref<MapPartyCharacter>>& characterPrefabList, std::vector<Vector2> partyFormation,
                  int setIndex);
  void SetupScroll(Vector2 backgroundImageSize, Vector2 scrollLimitSize);
  void SetupControlPoints(const std::vector<Vector2>& positions);
  void SetupDecorations(const std::vector<Ref<Particles>>& decorationParticleArray);
  void SetupMessageBox(const std::vector<MessageBoxSetupInfo>& setupInfoArray);
  void SetupSpaceStatusParticles(const std::vector<Ref<Particles>>& originParticleArray);  // by space; none: without
  void SetupRenderSettings(const std::vector<MapRenderSettingsCommandData>& commands);
  void SetupInstallation(const std::vector<InstallationSetupInfo>& setupInfoArray);
  void SetupSpaceUI(const Ref<MapStageInfoView>& stageInfoPrefab,
                    const std::vector<MapStageInfoView::SetupArgument>& args);  // by space
  void ChangeStageInfo(Map2DStageInfoType type);
  void SetupIndicatorParticle(int index, const Ref<Particles>& originParticle);
  void SetupEndAndShow();
  void ResetDrawing();  // a run that plays ends without its callback

  // --- Scrolling: the point of the map that stands in the middle of the screen

  void SetScrollPosition(Vector2 position);
  Vector2 GetScrollPosition() const;
  void SetScrollPositionToSpaceAt(int index);

  // --- Scripts

  // Brings about what the run starts from, and hides panels and particles.
  void ReadyForEvents(const CommandSequence& sequentialCommands);
  // The run ends whatever its script holds. The handle can be awaited; it also ends when the board is cleared.
  TaskHandle PlayEvents(Callback<> onEnd = {});
  // For a touched space: panels and particles stay. A run that still plays ends with that, and its callback runs.
  TaskHandle PlayEventsImmediately(const CommandSequence& sequentialCommands, Callback<> onEnd = {});
  void ShowUIAndParticlesOnMap();

  void PlayEnvironmentSounds(const std::vector<SoundPlayData>& sounds);
  void StopEnvironmentSounds();

 protected:
  void OnCreate() override;

 private:
  // What is scrolled and zoomed, and in it the map, which has the background's size.
  class MapObjects : public Component {
   public:
    WIRED(Image, backgroundImage);
    WIRED_AS(Canvas, backgroundCanvas, "backgroundImage");
    WIRED(Canvas, placementsParent);
    WIRED_AS(MapGraph, mapGraph, "placementsParent");
    WIRED(Canvas, installationsParent);
    WIRED(Canvas, partyParent);
    WIRED_AS(MapParty, party, "partyParent");
    WIRED(Canvas, particlesParent);
  };
  class MapContent : public Component {
   public:
    WIRED(MapObjects, mapObjectsParent);
  };
  class MapScrollView : public ScrollView {
   public:
    WIRED_AS(MapContent, scrollViewContent, "content");
  };

  using Target = MapConfigEventCommandTarget;

  MapObjects& Map() const { return *scrollView->scrollViewContent->mapObjectsParent; }
  Ref<Canvas> CanvasOf(MapRenderSettingsTarget target) const;
  int KnownSpace(int index) const;
  void SetSortingOrder(MapRenderSettingsTarget target, int order) const;
  void ResetSortingOrders();
  Ref<Particles> PlaceParticles(const Ref<Particles>& origin, SceneObject& parent, Vector2 position = {}) const;
  void PlaySpaceStatusParticles();
  void StopSpaceStatusParticles();

  Vector2 GetEventTargetPositionOnMap(Target target, int targetIndex) const;
  Ref<Animator> GetEventTargetAnimator(Target target, int targetIndex) const;
  QuestEventMap2DEvent CreateEvent(const MapConfigEventCommandData& command);
  QuestEventMap2DEvent CreateAnimatorObjectEvent(const MapConfigEventCommandData& command);
  QuestEventMap2DEvent CreateParticleEvent(const MapConfigEventCommandData& command);
  Routine PlayParticles(Ref<Particles> particle, Vector2 position);
  Routine LookAt(Vector2 position, float duration);
  Routine ZoomTo(float scale, float duration);
  Routine DrawConnections(int indexTo, float duration);
  void Prepare(const CommandSequence& sequentialCommands);
  Routine PlayEventSequence();
  void CleanUpPostPlayEventSequence();
  void SafeTerminateEventSequence();

  WIRED_SELF(Canvas, canvas);
  WIRED_SELF(CanvasGroup, group);
  WIRED(MapScrollView, scrollView);
  WIRED(Canvas, screenParent);

  Layer layer = Layer::MainUI;
  int firstOrder = -100;  // behind everything else on the screen
  std::vector<MapInstallation> installationList;
  std::vector<Ref<MapMessageBox>> messageBoxList;
  std::vector<Ref<Particles>> decorationList;
  std::vector<Ref<SceneObject>> controlPointList;
  std::vector<Ref<Particles>> spaceStatusParticleList;  // by space, with gaps
  Ref<Particles> indicatorParticle;
  std::vector<Ref<MapStageInfoView>> stageInfoViewList;
  Map2DStageInfoType stageInfoType{};
  std::vector<SoundPlayData> environmentSoundPlayDataList;

  QuestEventMap2DRun run;
  TaskHandle runTask;
  Callback<> onRunEnd;
  std::vector<Ref<Particles>> eventParticleList;
  std::map<int, Ref<MapAnimatorObject>> eventAnimatorObjectDic;  // of one run, by the command's id
};

}  // namespace Varek::View::QuestEventMap
