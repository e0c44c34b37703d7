/*
 * Builds a board for an area as a backdrop and reports back to the caller once that attempt is
 * over. ShowArea starts a task that looks up the area's map, lays out its stages and scenery,
 * loads picture and sounds, and only then shows the view. The callback is held in onShown and
 * handed back through End, whether the build succeeds, leaves early or throws. Unloading the
 * stand-by scene clears the drawing again.
 */
#include "engine/core/scene/SceneManager.h"
#include "game/asset_bundle/quest_out_battle/QuestOutBattleAssetLoader.h"
#include "game/config/SceneType.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/model/quest_out_battle/stage/QuestVarekStageModel.h"
#include "game/view/common_canvas/BackCanvas.h"
#include "game/view/quest_event_map/board/BoardState.h"
#include "game/view/quest_event_map/board/MapCatalog.h"

namespace Varek::View::QuestEventMap {

// The board behind the stand-by, with the party at the stage that is to be played. Nothing on it can be touched. Where
// an area has no board it is black.
class QuestEventMap2DBackgroundParts : public Component, public CommonCanvas::IMapBackground {
 public:
  void ShowArea(int questAreaMstId, Callback<> callback, std::optional<float> anchoredPosition) override {
    showing.Stop();
    // A request that is replaced still gets its callback here, before the new one takes its place
    // in onShown. Stopping the old task first keeps it from ending the new request.
    End();
    onShown = std::move(callback);
    showing = StartTask(Show(questAreaMstId, anchoredPosition));
  }

 private:
  using Stages = Model::QuestOutBattle::QuestVarekStageDataModelRepository;

  void OnCreate() override {
    group->SetBlocksTouches(false);
    view->SetLayer(Layer::BackUI, 1);  // in front of the common background
    SceneManager::SceneUnloaded().Add({this, &QuestEventMap2DBackgroundParts::OnSceneUnloaded});
  }
  void OnDestroy() override {
    SceneManager::SceneUnloaded().Remove({this, &QuestEventMap2DBackgroundParts::OnSceneUnloaded});
    FallSilent();
  }

  // Whatever a board lacks or has too much of, the screen in front of it must open.
  Routine Show(int questAreaMstId, std::optional<float> anchoredPosition) {
    try {
      co_await Build(questAreaMstId, anchoredPosition);
    } catch (...) {
      Engine::LogCurrentException(__PRETTY_FUNCTION__);
    }
    End();
  }

  Routine Build(int questAreaMstId, std::optional<float> anchoredPosition) {
    const auto area = VarekQuestAreaMstModelRepository::GetByQuestAreaMstId(questAreaMstId);
    // An unknown area leaves before anything is reset, so the former board and its sounds stay. A
    // missing config leaves after the reset, so the former drawing is gone by then.
    if (!area) co_return;
    FallSilent();
    view->ResetDrawing();
    const auto map = VarekQuestMapMstModelRepository::GetByQuestMapMstId(area->questMapMstId);
    const auto config = catalog->LoadConfig(map.MapGroupNum(), questAreaMstId);
    if (!config) co_return;

    const auto stages =
        Model::QuestOutBattle::QuestVarekStageModelFactory::CreateList(Stages::GetByQuestAreaMstId(questAreaMstId));
    BoardState board = BoardState::Of(config, stages);
    const int selected = QuestUserStoredDataModelRepository::Get().questStageMstId;
    const auto found = std::ranges::find(
        stages, selected, [](const auto& stage) { return stage->questVarekStageDataModel.questStageMstId; });
    // currentIndex is a position in the stage list, not a stage id: if the selected stage is third
    // in the list, it becomes 2. If the area doesn't contain it, the index chosen by
    // BoardState::Of stays.
    if (found != stages.end()) board.currentIndex = static_cast<int>(found - stages.begin());
    board.SetupMap(*view);
    board.SetupScenery(*view);
    // Only the horizontal position comes from the caller; the height is fixed.
    if (anchoredPosition) view->SetScrollPosition({*anchoredPosition, BoardState::scrollHeight});

    // The sounds load while the picture does. Both are awaited before the view is shown, so the
    // environment sounds start with their cue sheets loaded.
    const auto sounds = StartTask(BoardState::LoadCueSheets(config->GetCueSheetNameArray(), &GetObject()));
    view->SetBackgroundImage(co_await QuestOutBattleAssetLoader::LoadAreaTitleSprite(area));
    co_await sounds;
    view->SetupEndAndShow();
    board.PlayEnvironmentSounds(*view);
  }

  void End() {
    // onShown is emptied before the call, so a callback runs once at most, even if End is reached
    // again.
    if (const auto callback = std::exchange(onShown, {})) callback();
  }

  void OnSceneUnloaded(const std::string& name) {
    if (name != NameOf(SceneType::QuestUnitStandBy)) return;
    FallSilent();
    view->ResetDrawing();
  }

  // The board's own screen goes on with the same sounds.
  void FallSilent() {
    // OnDestroy comes here too, so the view is tested before use.
    if (view && !SceneManager::Get(NameOf(SceneType::QuestEventMap2D))) view->StopEnvironmentSounds();
  }

  WIRED_SELF(CanvasGroup, group);
  WIRED(MapCatalog, catalog);
  WIRED(QuestEventMap2DView, view);
  TaskHandle showing;
  Callback<> onShown;
};
PREFAB("Prefab/Varek/QuestOutBattle/EventMap2D/QuestEventMap2DBackground", QuestEventMap2DBackgroundParts);

}  // namespace Varek::View::QuestEventMap
