/*
 * Works on a battle from two ends: the client's screen is watched and tapped, while the battle
 * itself is changed directly on the server. The helpers that change it return at once, so a test
 * still has to wait until the client shows the effect. StartBattle and WinWave both finish in
 * SeeFighting, which gets past a story and then asks both ends whether a wave is being fought.
 */
#include "tests/play/quest_battle/BattleFixture.h"

#include "standin/quest/Quests.h"

namespace Play {
namespace {

using namespace Standin::QuestBattle;

void Kill(Player& player, std::vector<Fighter> Battle::* side) {
  if (!BattleOf(player)) return;  // the server has ended it before the screen has
  Moment moment{*BattleOf(player), player.world.Master(), player.world.Now()};
  // Each blow takes all the hp that is left, and is repeated because a fighter may still have some
  // after it.
  for (Fighter& each : moment.battle.*side)
    while (each.hp > 0) Wound(moment, each, each.hp, moment.systemAiAct.modeChangeMember);
  Settle(moment);
  PushSituation(player.world, moment);
}

}  // namespace

void BattleFixture::OpenBattle(int stageId, const std::string& scene, Place place) {
  OnServer([&](Player& player) {
    // Stage 6 gets 1 to 5 cleared and stage 42 gets 41, while 702 or 9901 get none.
    for (int earlier = stageId > 40 ? 41 : 1; earlier < stageId && stageId < 100; earlier++)
      Standin::SetCleared(player, {earlier});
  });
  Start(scene, QuestBattleInitialData{.questStageMstId = stageId}, place);
}

void BattleFixture::StartBattle(int stageId, const std::string& scene, Place place) {
  OpenBattle(stageId, scene, place);
  SeeFighting(place);
}

Ref<QuestBattleController> BattleFixture::Screen() {
  return dynamic_cast<QuestBattleController*>(BaseController::Instance().Get());
}

std::string BattleFixture::State() {
  return Screen() && Screen()->Behaviour() ? Screen()->Behaviour()->StateName() : "";
}

void BattleFixture::SeeState(const std::string& name, Place place) {
  WaitUntil("the state " + name, [&] { return State() == name; }, place);
}

void BattleFixture::SkipStoryUntil(const std::string& what, const std::function<bool()>& condition, Place place) {
  WaitUntil(what, [&] { return IsInStory() || condition(); }, place);
  if (!IsInStory()) return;
  // A story may also end by itself, so it is looked for again before the tap.
  WaitUntil("the story can be skipped", [&] { return !IsInStory() || CanTap("scenarioSceneSkipButton"); }, place);
  if (IsInStory()) TapAndGoOn("scenarioSceneSkipButton", place);
  WaitUntil(what, condition, place);
}

void BattleFixture::SeeFighting(Place place) {
  const auto isFought = [&] {
    bool hasStarted = false;
    if (State() == "NormalWave" || State() == "BossWave")
      OnBattle([&](Battle& battle) {
        hasStarted = battle.fightsFrom != DateTime() && battle.Is(QuestBattleStatus::InBattle);
      });
    return hasStarted;
  };
  SkipStoryUntil("a wave that is fought", isFought, place);
}

void BattleFixture::OnBattle(const std::function<void(Battle&)>& change) {
  OnServer([&](Player& player) { change(*LastBattleOf(player)); });
}

void BattleFixture::HoldComputer() {
  OnBattle([](Battle& battle) {
    // Reaches the fighters who are there now; those of a later wave need another call.
    for (auto* side : {&battle.party, &battle.enemies, &battle.reinforcements})
      for (Fighter& each : *side) each.nextAction = battle.endTime;
  });
}

void BattleFixture::StrengthenParty() {
  OnBattle([](Battle& battle) {
    for (Fighter& each : battle.party) {
      each.attack *= 3;
      each.magicAttack *= 3;
      // maxHp grows first and hp takes the result, so 40 of 100 becomes 1000 of 1000.
      each.hp = each.maxHp *= 10;
    }
  });
}

void BattleFixture::KillEnemies() {
  OnServer([](Player& player) { Kill(player, &Battle::enemies); });
}
void BattleFixture::KillParty() {
  OnServer([](Player& player) { Kill(player, &Battle::party); });
}
void BattleFixture::FillLeaversPlace() {
  OnServer([](Player& player) {
    Moment moment{*BattleOf(player), player.world.Master(), player.world.Now()};
    ASSERT_TRUE(FillLeaversRank(moment));
  });
}

// Not for the last wave, after which no fight comes that SeeFighting could find; KillEnemies does
// there.
void BattleFixture::WinWave(Place place) {
  KillEnemies();
  SeeFighting(place);
}

std::vector<std::string> BattleFixture::BattleCalls() const {
  std::vector<std::string> calls;
  for (const auto& request : server.requests.All("*/quest_battle/*")) {
    const auto name = request.path.substr(request.path.rfind('/') + 1);
    if (name != "get_current_deck_data" && name != "get_art_list") calls.push_back(name);
  }
  return calls;
}

}  // namespace Play
