/*
 * Watches the fighters of a running battle and checks that their motions, numbers and gauges fit
 * together. One test feeds single acts into the battle and follows each over time; the other lets
 * a battle run through its waves to the fall of a boss. Both find their fighters with Await, which
 * searches the live scene in every frame until a view fits.
 */
#include "game/manager/quest_battle/stage/QuestBattlePlayManager.h"
#include "game/manager/quest_battle/ui/QuestBattleUiManager.h"
#include "game/model/card/CardModelRepository.h"
#include "game/view/character/battle/QuestCharacterActionView.h"
#include "game/view/common/battle/status/QuestCharacterStatusUiView.h"
#include "tests/play/quest_battle/BattleFixture.h"

namespace Play {
namespace {

using Character = Varek::View::Character::QuestCharacterActionView;

class BattleCharactersWalk : public BattleFixture {
 protected:
  // Searches all roots of the scene for a view that has its animator and fits. The callback
  // returns false once something was found, which ends the walk over the roots; among several
  // matches under one root the last wins. The description also names the screenshot.
  Ref<Character> Await(const char* what, const std::function<bool(const Character&)>& fits) {
    Ref<Character> found;
    WaitUntil(what, [&] {
      SceneObject::ForEachRoot([&](SceneObject& root) {
        for (const auto& view : root.GetComponentsInChildren<Character>())
          if (view->animator && fits(*view)) found = view;
        return !found;
      });
      return found != nullptr;
    });
    Shot(what);
    return found;
  }
  static bool Plays(const Character& view, const char* state) { return view.animator->CurrentState().IsName(state); }
};

}  // namespace

TEST_F(BattleCharactersWalk, ANumberComesWithTheHitOfItsMotionAndTheGaugeFollows) {
  StartBattle(8);
  HoldComputer();
  Pass(4);
  const auto own = Await("the player", [](auto& view) { return view.isMyCharacter; });
  const auto enemy = Await("an enemy", [](auto& view) { return !view.isOwn; });
  const int sword =
      CardMstModelRepository::GetWhere([](auto& card) { return card.name == "Until Dawn"; }).at(0)->cardMstId;
  const int enemySkill = QuestBattleDataManager::Instance().QuestBattleEnemySkill.at(0).skillMstId;
  const int swordSkill = CardModelRepository::GetCardModel(sword)->Slots().questSkillMstModel->skillMstId;
  // The value is the number the act carries, and the change is what it does to the hit points,
  // with its sign. They part for the buff, which carries 55 and moves no gauge.
  struct Case {
    std::string name;
    Ref<Character> actor, target;
    ActionFlag flag;
    int value, change;
  };
  // The order matters for the gauge: the heal of 213 follows the enemy's hit of 389 on the same
  // fighter, so there is room to fill.
  for (const auto& each : {Case{"sword", own, enemy, ActionFlag::Damage, 47, -47},
                           {"enemy", enemy, own, ActionFlag::Damage, 389, -389},
                           {"heal", own, own, ActionFlag::Recovery, 213, 213},
                           {"buff", own, own, ActionFlag::AttackBuff, 55, 0}}) {
    SCOPED_TRACE(each.name);
    const auto panel = each.target->statusGroupManagerQuest;
    const int before = panel->GaugePercent();
    const Standin::QuestBattle::QuestBattleUserActRes act{
        .influence = {{.actionUserId = each.actor->UserId,
                       .receivedUserId = each.target->UserId,
                       .actionType = static_cast<int>(ActionType::Skill),
                       .cardMstId = each.actor->isOwn ? sword : 0,
                       .skillMstId = each.actor->isOwn ? swordSkill : enemySkill,
                       .actionFlag = static_cast<int>(each.flag),
                       .actionValue = each.value}}};
    // The inner callback refers to act, which lives for one turn of the loop, so the task has to
    // be over by then. The passes below give it that time.
    Screen()->StartTask(Screen()->playManager->OnUserAct(act, [&] { Screen()->uiManager->OnUserActUi(act); }));
    WaitUntil("the step", [&] { return each.actor->isAnimate; });
    each.target->ownMemberModel->hp = before + each.change;
    // The server's fighter gets the same hit points as the client's model, so that the two agree.
    OnBattle([&](Battle& battle) {
      for (auto& fighter : each.target->isOwn ? battle.party : battle.enemies)
        if (fighter.userId == each.target->UserId) fighter.hp = before + each.change;
    });
    // The new hit points are handed over at once, but the gauge must wait for the motion:
    // unchanged after 0.5 seconds, the number visible at 0.9, and the gauge moved at 1.3.
    panel->UpdateHpData(each.target->ownMemberModel, [](auto) {}, {});
    Pass(0.5);
    Shot(each.name + " charge");
    EXPECT_EQ(panel->GaugePercent(), before);
    Pass(0.4);
    Shot(each.name + " hit");
    if (each.change != 0) SeeWords(std::to_string(each.value));
    Pass(0.4);
    EXPECT_EQ(panel->GaugePercent(), before + each.change);
    Pass(3);
  }
}

TEST_F(BattleCharactersWalk, BothSidesStrikeAndABossChangesItsLookAndFalls) {
  StartBattle(6);
  Await("a member steps in", [](auto& view) { return view.isOwn && view.isAnimate; });
  Await("an enemy flinches", [](auto& view) { return !view.isOwn && Plays(view, "Damage"); });
  Await("a member flinches", [](auto& view) { return view.isOwn && Plays(view, "Damage"); });
  StrengthenParty();
  WinWave();
  WinWave();
  const auto boss = Await("the boss", [](auto& view) { return view.isBoss; });
  // The texture is kept from before the change, as the new look is recognised by a first page that
  // differs from it.
  const TexturePtr firstLook = boss->skeletonAnim->Page(0);
  patience = 120;
  Await("its new look", [&](auto& view) { return view.isBoss && view.skeletonAnim->Page(0) != firstLook; });
  Await("its fall", [](auto& view) { return view.isBoss && !view.isAlive; });
  // The boss may be destroyed or merely switched off, and the reference is tested first because a
  // destroyed one can't be asked.
  WaitUntil("its end", [&] { return !boss || !boss->GetObject().IsActive(); });
  Shot("gone");
}

}  // namespace Play
