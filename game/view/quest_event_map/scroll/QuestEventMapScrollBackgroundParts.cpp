/*
 * Loads the picture of an area and shows it as the ground behind another screen, at the given
 * scroll offset. ShowArea keeps one request at a time: its callback runs when the picture is up,
 * when there is none to show, or when a newer request takes over.
 */
#include "engine/core/scene/SceneManager.h"
#include "game/asset_bundle/quest_out_battle/QuestOutBattleAssetLoader.h"
#include "game/view/common_canvas/BackCanvas.h"
#include "game/view/quest_event_map/scroll/ScrollMapGround.h"

namespace Varek::View::QuestEventMap {

// The land of a scroll map behind the stand-by, where the map was scrolled to. It stays as it is when a screen that
// comes back names no area.
class QuestEventMapScrollBackgroundParts : public Component, public CommonCanvas::IMapBackground {
 public:
  void ShowArea(int questAreaMstId, Callback<> callback, std::optional<float> anchoredPosition) override {
    // The old task is stopped before its callback is answered, so a picture that is still loading
    // cannot appear over the newer area.
    showing.Stop();
    End();
    onShown = std::move(callback);
    showing = StartTask(SetImage(questAreaMstId, anchoredPosition.value_or(0)));
  }

 private:
  using Stages = Model::QuestOutBattle::QuestVarekStageDataModelRepository;

  void OnCreate() override { HangOnLeftEdge(ground->GetObject()); }

  Routine SetImage(int questAreaMstId, float anchoredPosition) {
    if (const auto area = VarekQuestAreaMstModelRepository::GetByQuestAreaMstId(questAreaMstId)) {
      // The ground is hidden while loading and stays hidden if no picture comes.
      ground->GetObject().SetActive(false);
      if (const auto picture = co_await QuestOutBattleAssetLoader::LoadAreaTitleSprite(area)) {
        const auto map = VarekQuestMapMstModelRepository::GetByQuestMapMstId(area->questMapMstId);
        const auto stages =
            Model::QuestOutBattle::QuestVarekStageModelFactory::CreateList(Stages::GetByQuestAreaMstId(questAreaMstId));
        ground->Show(picture);
        ground->SetHole(ScrollMapProgress::Of(stages, map.MapGroupLv()).isHoleOpen);
        ground->GetObject().GetTransform().SetAnchoredPosition({anchoredPosition, 0});
        ground->GetObject().SetActive(true);
      }
    }
    End();
  }

  void End() {
    // Emptied before the call, so a callback may call ShowArea again without being run a second
    // time.
    if (const auto callback = std::exchange(onShown, {})) callback();
  }

  WIRED(ScrollMapGround, ground);
  TaskHandle showing;
  Callback<> onShown;
};
PREFAB("Prefab/Varek/QuestOutBattle/QuestEventMapScrollBackGround", QuestEventMapScrollBackgroundParts);

}  // namespace Varek::View::QuestEventMap
