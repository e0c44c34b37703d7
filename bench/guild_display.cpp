/*
 * Measures the interface of a guild battle in two cases: the handling of a new situation, and a
 * plain frame in between. Both use one display, which is built on first use from the battle data
 * in the shared data manager. The data must be filled before the scene is loaded and played, as
 * the display works from it. ShowSituation changes those records in place and then notifies the
 * display, so its changes stay for a case that runs later.
 */
#include "bench/WithTables.h"
#include "engine/core/Frame.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/ui/Stage.h"
#include "game/config/common/ICharacterSoundConfig.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/manager/gvg_battle/ui/GvgBattleUiManager.h"
#include "game/net/gvg_battle/GvgBattlePushes.h"
#include "game/view/character/battle/CharacterActionView.h"

// The display of a guild battle with 15 against 15, who all lose HP with each situation, and a full hand. Drawing is
// not measured.
namespace Varek::Manager::GvgBattle {

using namespace Data::GvgBattle;

constexpr int membersOfGuild = 15, guilds = 2;

// Appends to the shared battle data, so it must run once, on empty lists. User 1 is the player and
// belongs to guild 1, the own guild.
static void Fill(GvgBattleDataManager& battle) {
  const DateTime start(2026, 12, 26, 12, 0, 0);
  battle.SetUserData({.userId = 1});
  battle.gvgBattle =
      MakePtr<GvgBattleValue>(GvgBattleValue{.ownGuildDataId = 1, .enemyGuildDataId = 2, .siegeMode = 1});
  // The battle began five minutes before the current time and ends 15 minutes after it, so a
  // quarter of its 20 minutes is over.
  battle.gvgBattleGeneral = MakePtr<GvgBattleGeneralValue>(
      GvgBattleGeneralValue{.time = start, .startTime = start.AddMinutes(-5), .timeLimit = start.AddMinutes(15)});
  for (int guild = 1; guild <= guilds; guild++) {
    battle.gvgBattleGuild.push_back(MakePtr<GvgBattleGuildRecord>(
        GvgBattleGuildRecord{.guildDataId = guild, .side = guild, .point = 1000 * guild}));
    // User ids run on across the guilds: 1 to 15 in the first and 16 to 30 in the second, as (2 -
    // 1) * 15 + 1 is 16. Ranks 1 to 5 form party 1, and ranks 6 to 15 party 2.
    for (int rank = 1; rank <= membersOfGuild; rank++)
      battle.gvgBattleGuildMember.push_back(
          MakePtr<GvgBattleGuildMemberRecord>(GvgBattleGuildMemberRecord{.userId = (guild - 1) * membersOfGuild + rank,
                                                                         .name = "Member",
                                                                         .guildDataId = guild,
                                                                         .partySequence = rank > 5 ? 2 : 1,
                                                                         .memberRank = rank,
                                                                         .hp = 1'000'000,
                                                                         .gvgSp = 50,
                                                                         .maxHp = 1'000'000,
                                                                         .gvgSpMax = 100}));
  }
}

static void FillHand(GvgBattleDataManager& battle) {
  for (int card = 1; card <= 5; card++)
    battle.gvgBattleCard.push_back(MakePtr<GvgBattleCardRecord>(
        GvgBattleCardRecord{.cardDataId = card, .status = 1, .cardMstId = card, .viewSequence = card}));
}

// The static local is initialized by the first call, so either case can run alone or after the
// other without filling the data twice.
static GvgBattleUiManager& Display() {
  static const auto display = [] {
    auto& battle = GvgBattleDataManager::Instance();
    Fill(battle);
    FillHand(battle);
    Stage::Open();
    SceneManager::Load("GvgBattleUIVer2");
    Frame::Step(0);
    const auto made = SceneObject::FindFirst<GvgBattleUiManager>();
    // Positions are passed through unchanged, without any projection by a camera.
    made->SetTargetPositionAtFrontCameraDelegate([](Vector3 place) { return place; });
    made->ExecutePlay(UserModelRepository::GetByRecord(Data::User::UserDataRecord{.userId = 1}));
    // Each of the 30 members needs a figure that carries the user id, to which the status UI is
    // attached. The figures are then switched off, since the display alone is of interest.
    for (const auto& member : battle.gvgBattleGuildMember) {
      const auto figure = SceneObject::Create("figure")->AddComponent<View::Character::CharacterActionView>();
      figure->UserId = member->userId;
      made->InstantiateStatusUi(figure, {});
      figure->GetObject().SetActive(false);
    }
    // 60 steps of a sixtieth make one second, spent here so that dealing isn't counted in either
    // case.
    for (int frame = 0; frame < 60; frame++) Frame::Step(1.0 / 60);  // the cards are dealt
    return made;
  }();
  return *display;
}

// Moves the battle on by one second per pass, raises both combos and takes one HP from all 30
// members, so that the display has new values everywhere. No frame is stepped, so the time is that
// of the handler alone.
static void ShowSituation(benchmark::State& state) {
  GvgBattleUiManager& display = Display();
  auto& battle = GvgBattleDataManager::Instance();
  for (auto _ : state) {
    battle.gvgBattleGeneral->time += TimeSpan(0, 0, 1);
    for (const auto& guild : battle.gvgBattleGuild) guild->comboCount++;
    for (const auto& member : battle.gvgBattleGuildMember) member->hp--;
    display.OnSystemScheduleInfo({}, GvgBattleSiegeMode::Field, {});
  }
}
BENCHMARK(ShowSituation)->Unit(benchmark::kMillisecond);

static void FrameBetween(benchmark::State& state) {
  // Called for its effect: it builds the display if no other case has done so, before the clock
  // starts.
  Display();
  for (auto _ : state) Frame::Step(1.0 / 60);
}
BENCHMARK(FrameBetween)->Unit(benchmark::kMillisecond);

}  // namespace Varek::Manager::GvgBattle

int main(int count, char** arguments) {
  // The binding is handed over as the callback that other benchmarks use to fill their tables.
  Varek::RunWithTables(count, arguments, [] {
    Varek::DefaultContainer::Bind<Varek::Config::Common::ICharacterSoundConfig>(
        std::make_shared<Varek::Config::Common::ICharacterSoundConfig>());
  });
}
