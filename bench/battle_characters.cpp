/*
 * Lets ten characters strike each other through their action views, in steps of game time that
 * wait for no clock. The first bench times a single strike with its hit; the second plays ten
 * minutes and counts the scene's objects early and late, to show whether they pile up. Both use
 * the one arena that TheArena builds on first use, so the second starts with whatever the first
 * has left there. The arena registers its tables as it is built, which is why main sets the data
 * folder and binds the configurations before the benches run.
 */
#include <benchmark/benchmark.h>

#include <filesystem>

#include "engine/core/Frame.h"
#include "engine/device/DataFolders.h"
#include "framework/common/DefaultContainer.h"
#include "framework/sqlite/SQLiteConfig.h"
#include "game/config/AppResourceConfig.h"
#include "game/config/common/ICharacterSoundConfig.h"
#include "game/data/quest_battle/QuestBattleDataManager.h"
#include "game/data_asset/QuestBattleResources.h"
#include "game/model/card/CardModelRepository.h"
#include "game/view/character/battle/QuestCharacterActionView.h"
#include "game/view/common/battle/status/QuestCharacterStatusUiView.h"

// Ten characters that strike each other, with 5,000 card masters. Their figures move, but have no pictures.
namespace Varek::View::Character {

constexpr int cardCount = 5'000, characterCount = 10;

class Arena : public Component {
 public:
  QuestCharacterActionView::Views characters;

  // To be called once: a second call would add ten more views under the same user ids, 1 to 10.
  void Fill() {
    resources->GetObject().SetActive(false);
    panel->GetObject().SetActive(false);
    for (int userId = 1; userId <= characterCount; userId++) {
      const auto view = characters.emplace_back(SceneObject::Create("slot")->AddComponent<QuestCharacterActionView>());
      const auto avatar = SceneObject::Create("avatar", view->characterPos.Get())->AddComponent<SpineAvatar>();
      avatar->MecanimEvents()->characterUseType = SpineMecanimEvents::GameType::Quest;
      view->UserId = userId;
      view->isOwn = true;
      view->statusGroupManagerQuest = panel;
      view->Init(resources, {}, &avatar->GetObject(), false);
    }
  }

  // Sends one record for each character, the actor included, so a strike has ten records and also
  // hits the one who strikes. Card and skill are both number 5,000, the last in their tables.
  void Strike(QuestCharacterActionView& actor) const {
    QuestCharacterActionView::Influences records;
    for (const auto& target : characters)
      records.push_back({.actionUserId = actor.UserId,
                         .receivedUserId = target->UserId,
                         .actionType = static_cast<int>(ActionType::Skill),
                         .cardMstId = cardCount,
                         .skillMstId = cardCount,
                         .actionFlag = static_cast<int>(ActionFlag::Damage)});
    actor.ActionCheck(records, characters);
  }

 private:
  WIRED(DataAsset::QuestBattleResourceData, resources);
  WIRED(Common::QuestCharacterStatusUiView, panel);
};

static Arena& TheArena() {
  // Being static, it fills the tables and builds the characters on the first call only; later
  // calls get the same arena, in the state the previous strikes left it.
  static const auto arena = [] {
    std::vector<Data::Mst::CardMstRecord> cards;
    std::vector<Data::Mst::SkillMstRecord> skills(cardCount);
    for (int id = 1; id <= cardCount; id++) {
      cards.push_back(
          {.cardMstId = id, .questSkillMstId = id, .weaponType = static_cast<int>(WeaponType::SWD), .rarity = 5});
      // Ids start at 1 and places at 0, so skill 5,000 is at 4,999. A card and its quest skill
      // share their number, which makes the pair in Strike's records fit together.
      skills[id - 1].skillMstId = id;
    }
    Rdb::Instance().RegistrationDataAtLocalDB(cards);
    Rdb::Instance().RegistrationDataAtLocalDB(skills);
    const auto made = SceneObject::Create("arena")->AddComponent<Arena>();
    made->Fill();
    return made;
  }();
  return *arena;
}

// Game time, not real time: 5 seconds are 150 steps of a thirtieth, run as fast as they can be.
static void Pass(int seconds) {
  for (int frame = 0; frame < seconds * 30; frame++) Frame::Step(1.0 / 30);
}

// Counts the object itself and all below it: one with two childless children gives 3.
static int CountObjects(const SceneObject& object) {
  int count = 1;
  for (const auto* child : object.Children()) count += CountObjects(*child);
  return count;
}

static int CountObjects() {
  int count = 0;
  SceneObject::ForEachRoot([&](SceneObject& root) {
    count += CountObjects(root);
    return true;
  });
  return count;
}

static void StartAndHitWithTenRecords(benchmark::State& state) {
  auto& actor = *TheArena().characters.front();
  for (auto _ : state) {
    TheArena().Strike(actor);
    actor.spineMecanimEvents->Hit();
    // The 150 frames after a hit move the strike's effects along before the next one begins, but
    // are kept out of the measured time.
    state.PauseTiming();
    Pass(5);
    state.ResumeTiming();
  }
}
BENCHMARK(StartAndHitWithTenRecords)->Unit(benchmark::kMicrosecond)->Iterations(100);

static void TenMinutes(benchmark::State& state) {
  for (auto _ : state) {
    // 300 rounds of 2 seconds make the ten minutes, with 10 × 10 = 100 records in each round. The
    // counts after rounds 30 and 300 appear as objects_60s and objects_600s; a second number well
    // above the first means that objects are left behind.
    for (int round = 1; round <= 300; round++) {
      for (const auto& actor : TheArena().characters) TheArena().Strike(*actor);
      Pass(2);
      if (round == 30 || round == 300) state.counters[fmt::format("objects_{}s", round * 2)] = CountObjects();
    }
  }
}
// One iteration, since another would go on with the used arena and overwrite both counts.
BENCHMARK(TenMinutes)->Unit(benchmark::kMillisecond)->Iterations(1);

}  // namespace Varek::View::Character

int main(int count, char** arguments) {
  using Varek::DefaultContainer;
  using Sounds = Varek::Config::Common::ICharacterSoundConfig;
  const std::string root = std::filesystem::temp_directory_path() / fmt::format("bench-characters-{}", getpid());
  Engine::DataFolders::SetRoot(root);
  Engine::Log::SetOn(false);
  DefaultContainer::Bind<Varek::ISQLiteConfig>(std::make_shared<Varek::SQLiteConfigDefault>());
  DefaultContainer::Bind<Varek::IAppResourceConfig>(std::make_shared<Varek::Config::AppResourceConfig>());
  DefaultContainer::Bind<Sounds>(std::make_shared<Sounds>());
  benchmark::Initialize(&count, arguments);
  benchmark::RunSpecifiedBenchmarks();
  std::filesystem::remove_all(root);
}
