/*
 * Brings the game up behind its login, switches off the roots that hold a canvas, and gives tests
 * a stage to build figures on. Asset loads are routines; Loaded starts one on the stage and waits
 * for its result, so tests can build figures in straight-line code. An enemy is made in that way:
 * its rig first, then its texture as page 0. SetUp has to run before any of this, because both the
 * loading tasks and the figures hang on the stage.
 */
#pragma once
#include <set>

#include "engine/figures/Figure.h"
#include "game/asset_bundle/enemy/EnemySpineAssetLoader.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/model/quest_battle/QuestEnemyMstModel.h"
#include "tests/play/PlayFixture.h"

namespace Play {

// The game behind its login with an empty screen, and the figures of the sample game as its content host has them.
class Cast : public PlayFixture {
 protected:
  struct Enemy {
    int kind{}, detail{}, attribute{}, mode{};
    // Compares the four numbers in the order they are declared, which lets std::set sort the looks
    // and drop repeats.
    auto operator<=>(const Enemy&) const = default;
  };
  static constexpr Enemy dragon{6, 2, 1, 0};

  void SetUp() override {
    Start();
    SceneObject::ForEachRoot([](SceneObject& root) {
      if (root.GetComponentInChildren<Canvas>()) root.SetActive(false);
      return true;
    });
    stage = SceneObject::Create("stage");
    Sorting::Put(*stage, Layer::FrontSprite);
  }

  template <class T>
  T Loaded(RoutineOf<T> load) {
    std::optional<T> result;
    // The routine reaches load and result through this closure, so the closure needs a name and
    // must outlive the task. A temporary lambda would be gone at the end of the statement while
    // the routine still waited.
    const auto wait = [&]() -> Routine { result = co_await std::move(load); };
    stage->NeedComponent<Sorting>()->StartTask(wait());
    WaitUntil("an asset", [&] { return result.has_value(); });
    EXPECT_TRUE(*result);
    return *result;
  }

  // Each look once.
  static std::set<Enemy> Enemies() {
    // Seeded with the dragon, so that it is there even if no quest row has it.
    std::set all{dragon};
    for (const auto& row : Model::QuestBattle::QuestEnemyMstModelRepository::GetAll())
      all.insert({row->kind, row->kindDetail, row->attribute, row->otherTexture});
    return all;
  }

  Ref<Figure> Make(RigPtr rig) {
    const auto figure = SceneObject::Create("figure", stage.Get())->AddComponent<Figure>();
    figure->SetRig(std::move(rig));
    return figure;
  }

  Ref<Figure> Make(const Enemy& enemy) {
    const auto bundle = EnemySpineAssetLoader::GetPrefabAssetBundleName(enemy.kind, enemy.detail);
    const auto rig = Loaded(VarekAssetLoader::LoadFromAssetBundle<Engine::DataAsset>(bundle, "Rig"));
    const auto attribute = static_cast<EnemySpineAssetLoader::AttributeType>(enemy.attribute);
    const auto figure = Make(Rig::From(rig->json, bundle));
    figure->SetPage(
        0, Loaded(EnemySpineAssetLoader::LoadEnemySpineTexture(enemy.kind, enemy.detail, attribute, enemy.mode)));
    return figure;
  }

  Ref<SceneObject> stage;
};

}  // namespace Play
