// The scenes that QuestEventMap2DController plays when a board is come to.
#include "common/manager/sound/SoundManager.h"
#include "game/controller/quest_event_map/QuestEventMap2DController.h"
#include "game/view/common_canvas/FooterCanvas.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"

namespace Varek::Controller::QuestEventMap {

using enum View::QuestEventMap::MapConfigEventCommandType;

namespace {

// For as long as this lives only the board is to be seen. When the screen goes meanwhile, header and footer are the
// next one's.
class OnlyBoard {
 public:
  explicit OnlyBoard(QuestEventMap2DController& controller) : screen(&controller) { Show(false); }
  ~OnlyBoard() {
    if (screen && screen->GetObject().IsActive()) Show(true);
  }
  OnlyBoard(const OnlyBoard&) = delete;
  OnlyBoard& operator=(const OnlyBoard&) = delete;

 private:
  void Show(bool isShown) const {
    for (auto* part : screen->pageParts->Children()) part->NeedComponent<CanvasGroup>()->SetAlpha(isShown ? 1 : 0);
    if (const auto header = HeaderCanvas::Instance()) header->SetActive(isShown);
    if (const auto footer = FooterCanvas::Instance()) footer->SetActive(isShown);
  }
  Ref<QuestEventMap2DController> screen;
};

// The views know nothing of these.
bool IsCommandsForController(const MapConfig::Commands& commands) {
  return std::ranges::any_of(
      commands, [](const auto& command) { return command.type == PlayPostEffect || command.type == LevelChange; });
}

}  // namespace

// One that plays.
struct QuestEventMap2DController::Scene {
  SetupCache cache;            // of the level that it has reached
  bool isBoardInFront = true;  // false: it is away between two effects
  bool isBuilt = false;        // the board is that of this level
  bool isBoardShown = false;
};

Routine QuestEventMap2DController::PlayEventsOnEnterAreaSequence(SetupCache cache) {
  co_await PlayScene(std::move(cache));
  mainView->ShowUIAndParticlesOnMap();
  BoardState{.config = CurrentPrimaryData().config, .currentIndex = currentIndex}.PlayEnvironmentSounds(*mainView);
  PlayMusic();
}

void QuestEventMap2DController::PlayMusic() {
  const PrimaryData& data = CurrentPrimaryData();
  if (data.config->IsBgmMute(currentIndex)) return;
  const auto& area = *data.questStageMenuModel->varekQuestAreaMstModel;
  SoundManager::Instance()->Play(
      data.config->GetBgmCueSequence(currentIndex).value_or(SoundPlayData{area.cueSheetName, area.cueName}));
}

// Whatever the script holds, the board of the level that it ends on stands there afterwards.
Routine QuestEventMap2DController::PlayScene(SetupCache cache) {
  const auto units = cache.eventCommandDatas;
  Scene scene{std::move(cache)};
  std::optional<OnlyBoard> onlyBoard;
  if (!units.empty()) onlyBoard.emplace(*this);

  // The panels are closed then, and open once the scene is over.
  const auto show = [&](const MapConfig::CommandSequence& run) {
    mainView->SetupEndAndShow();
    mainView->ReadyForEvents(run);
    scene.isBoardShown = true;
  };
  const auto build = [&] {
    scene.isBuilt = true;
    scene.isBoardShown = false;
    return BuildMainViewSequence(scene.cache);
  };
  const bool beginsWithEffect =
      !units.empty() && !units.front().empty() && units.front().front().type == PlayPostEffect;
  if (!beginsWithEffect) co_await build();

  for (auto unit = units.begin(); unit != units.end();) {
    if (IsCommandsForController(*unit)) {
      for (const auto& command : *unit) co_await PlayForController(scene, command);
      ++unit;
      continue;
    }
    const auto end = std::find_if(unit, units.end(), IsCommandsForController);
    const MapConfig::CommandSequence run(unit, end);
    unit = end;
    if (scene.isBoardInFront) {
      show(run);
      co_await mainView->PlayEvents();
    } else {
      co_await overlayView->PlayEvents(run);
    }
  }
  if (!scene.isBuilt || !scene.isBoardInFront) co_await build();
  if (!scene.isBoardShown) show({});
}

Routine QuestEventMap2DController::PlayForController(Scene& scene, const MapConfig::Command& command) {
  if (command.type == LevelChange) {
    const auto level = QuestLevelType(command.level);
    if (!primaryDataArray.contains(level)) co_return Log::Error("A board's script leads to level {}", command.level);
    currentLevel = level;
    scene.cache = SetupCache(scene.cache.flagsCache, CurrentPrimaryData());
    scene.isBuilt = false;
    SetupCommonViews();
  } else if (command.type != PlayPostEffect) {
    Log::Error("A board's script has {} between two scenes, where it can't stand", NameOf(command.type));
  } else if (command.isIn) {
    co_await BuildMainViewSequence(scene.cache);
    scene.isBuilt = scene.isBoardInFront = true;
    scene.isBoardShown = false;
    transitionEffect->SetParameter(command.argIntArray);
    transitionEffect->PlayTransitionIn();
    co_await NextFrame();
  } else {
    transitionEffect->SetParameter(command.argIntArray);
    co_await CoverAndClearBoard();
    scene.isBoardInFront = false;
  }
}

// Cleared in the frame in which the cover goes, or the board would be seen once more.
Routine QuestEventMap2DController::CoverAndClearBoard() {
  const auto isOut = MakePtr<bool>(false);
  transitionEffect->PlayTransitionOut([isOut, this] {
    *isOut = true;
    mainView->ResetDrawing();
  });
  co_await Until([isOut] { return *isOut; });
}

// Over three frames, none of which is to be long.
Routine QuestEventMap2DController::BuildMainViewSequence(const SetupCache& cache) {
  const BoardState& board = cache.board;
  const MapConfig& config = *board.config;
  mainView->ResetDrawing();
  mainView->SetBackgroundImage(CurrentPrimaryData().backgroundSprite);
  board.SetupMap(*mainView);
  mainView->SetupControlPoints(config.GetControlPoints());
  co_await NextFrame();

  board.SetupScenery(*mainView);
  mainView->SetupMessageBox(config.GetMessageBoxes());
  std::vector<Ref<Particles>> particles;
  for (int space = 0; const auto status : board.spaceStatusArray)
    particles.push_back(config.GetSpaceStatusParticle(space++, status));
  mainView->SetupSpaceStatusParticles(particles);
  co_await NextFrame();

  mainView->ChangeStageInfo(stageInfoType);
  mainView->SetupSpaceUI(config.GetStageInfoViewPrefab(), cache.stageInfoViewArguments);
  if (const int latest = cache.latestMainQuestIndex;
      latest >= 0 && board.spaceStatusArray[static_cast<size_t>(latest)] == SpaceStatus::New)
    mainView->SetupIndicatorParticle(latest, config.GetSpaceIndicatorParticle(latest));
  if (const auto& position = cache.flagsCache.initialPosition)
    mainView->SetScrollPosition(*position);
  else
    mainView->SetScrollPositionToSpaceAt(board.currentIndex);
  currentIndex = board.currentIndex;
}

}  // namespace Varek::Controller::QuestEventMap
