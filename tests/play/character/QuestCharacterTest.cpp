/*
 * Puts single fighters on a bare stage and checks how they act, get hit, fall and leave. Shelf
 * holds the templates and resources, Slot makes a copy, MakeAvatar or MakeEnemy gives it a figure,
 * and AddMember and AddEnemy make the init calls in their order. Act hands one action result to
 * ActionCheck, and the rest plays out over time, to be seen in animator states, positions and the
 * Listener's notes. The user id ties these together, as the fighter, the action and the notes
 * carry the same number.
 */
#include "engine/ui/looks/SpriteSource.h"
#include "game/controller/common/BaseController.h"
#include "game/data/quest_battle/QuestBattleDataManager.h"
#include "game/data_asset/CleanResourceData.h"
#include "game/data_asset/QuestBattleResources.h"
#include "game/event_handler/battle/IBattleEventHandler.h"
#include "game/manager/common/EnemySpineObjectFactory.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/view/character/battle/CleanCharacterActionView.h"
#include "game/view/character/battle/EnemyView.h"
#include "game/view/character/battle/QuestCharacterActionView.h"
#include "game/view/common/battle/status/QuestCharacterStatusUiView.h"
#include "tests/play/stage/Cast.h"

namespace Play {
namespace {

using namespace Varek::Data::QuestBattle;
using Fighter = Varek::View::Character::QuestCharacterActionView;
using GameType = Varek::View::Character::SpineMecanimEvents::GameType;
using Varek::ActionFlag;
using Varek::View::Character::CleanCharacterActionView;
using Varek::View::Character::EnemyView;
using Varek::View::Character::SpineAvatar;
using Varek::View::Common::EnemySpineManager;

// SetUp enters this id in the table of enemy skills and Act sends it, so both have to use the same
// one.
constexpr int enemySkill = 900;

// Stands beside the screen and notes what the characters tell it.
class Listener : public Component, public Varek::EventHandler::Battle::IBattleEventHandler {
 public:
  // Notes follow one another with a space after each: "hold2 Charge1 " says that the health of
  // user 2 was held first and that user 1 then began to charge. Comparing the whole string checks
  // order and number at once.
  std::string heard;

  void OnCheckBattlePlaying(std::function<void()>) override {}
  // Notes the first id only, so the list must not be empty. The actions in these tests have one
  // target.
  void OnLockUpdateHpData(const std::vector<int>& userIds) override { heard += fmt::format("hold{} ", userIds[0]); }
  void OnSpineEventKeyCheck(const std::string& key, int userId) override { heard += fmt::format("{}{} ", key, userId); }
};

// Keeps the wired templates and resources in one place. The templates are copied and never used
// themselves.
class Shelf : public Component {
 public:
  WIRED(Varek::DataAsset::QuestBattleResourceData, resources);
  WIRED(Varek::View::Common::QuestCharacterStatusUiView, panel);
  WIRED_TEMPLATE(Fighter, slot);
  WIRED_TEMPLATE(SpineAvatar, avatar);
  WIRED(Varek::DataAsset::CleanResourceData, cleanResources);
  WIRED_TEMPLATE(CleanCharacterActionView, cleaner);
  WIRED_TEMPLATE(EnemyView, miniEnemy);
};

// Characters on a bare stage, without a battle around them.
class QuestCharacterWalk : public Cast {
 protected:
  Ref<Shelf> shelf;
  Ref<Listener> listener;
  Ptr<Varek::CardModel> fireSword;

  void SetUp() override {
    Cast::SetUp();
    listener = Varek::BaseController::Instance()->GetObject().AddComponent<Listener>();
    const auto store = SceneObject::Create("shelf");
    // Switched off before the component is added, so the templates do not run on the stage. Copies
    // are therefore switched on after they are made.
    store->SetActive(false);
    shelf = store->AddComponent<Shelf>();
    QuestBattleDataManager::Instance().QuestBattleEnemySkill = {{{}, enemySkill, 1, 0, 1, 1}};
    // The lookup goes by name, and at(0) throws if the masters hold no such card, which stops the
    // test right here.
    fireSword = Varek::CardModelRepository::GetCardModel(
        Varek::CardMstModelRepository::GetWhere([](auto& card) { return card.name == "Until Dawn"; }).at(0)->cardMstId);
  }
  Ref<Fighter> Slot(Vector3 place) {
    const auto view = Instantiate<Fighter>(shelf->slot, stage.Get());
    view->GetObject().SetActive(true);
    view->GetObject().GetTransform().SetStagePosition(place);
    // All fighters share the one status panel from the shelf.
    view->statusGroupManagerQuest = shelf->panel;
    return view;
  }
  // The record is entered in the battle data as well as wrapped for the fighter, so a fighter on
  // the stage can also be found in the list of members.
  static Fighter::MemberModel Member(QuestBattleMemberRecord record) {
    const auto shared = MakePtr<QuestBattleMemberRecord>(std::move(record));
    return Fighter::MemberModel(QuestBattleDataManager::Instance().QuestBattleGuildMember.emplace_back(shared));
  }
  Ref<SceneObject> MakeAvatar(const Ref<Varek::View::Character::CharacterActionViewBase>& view, int job,
                              GameType type) {
    const auto avatar = Instantiate<SpineAvatar>(shelf->avatar, view->characterPos.Get());
    avatar->GetObject().SetActive(true);
    avatar->GetObject().GetTransform().SetLocalStagePosition({});
    // The use is set before Initialize, so the figure is already known to belong to a quest or to
    // the mini-game when it is set up.
    avatar->MecanimEvents()->characterUseType = type;
    avatar->Initialize(Varek::CharacterModelRepository::MakeByCharacterMstId(job), fireSword, {0.65f, 0.65f});
    return &avatar->GetObject();
  }
  static Fighter::EnemyMstModel EnemyMaster(bool isBoss) {
    return Varek::Model::QuestBattle::QuestEnemyMstModelRepository::GetBy(
        &Varek::Data::Mst::QuestEnemyMstRecord::isBoss, isBoss);
  }
  Ref<EnemySpineManager> MakeEnemy(const Ref<Fighter>& view, const Fighter::EnemyMstModel& master) {
    Ref<EnemySpineManager> figure;
    Varek::EnemySpineObjectFactory::Instance().CreateEnemy(
        {master->kind, master->kindDetail,
         static_cast<Varek::EnemySpineObjectFactory::AttributeType>(master->attribute), 0, false, true},
        [&](auto made) { figure = made; });
    // The figure arrives through a callback, so the test has to let time pass before it can go on
    // with it.
    WaitUntil("the enemy", [&] { return figure != nullptr; });
    // This comes before the figure is handed to the view, because AddEnemy passes the figure's
    // target marker on to EnemyPreInit.
    figure->InitForQuestBattleEnemy(shelf->resources->enemyTargetMarker);
    figure->GetObject().SetParent(&view->GetObject(), false);
    return figure;
  }
  // The avatar is made first, then PreInit gets the member's data, and only then does Init take
  // the figure. Members belong to guild 1 and enemies to guild 2.
  Ref<Fighter> AddMember(int userId, int job, Vector3 place, int decoration = 0) {
    const auto view = Slot(place);
    const auto avatar = MakeAvatar(view, job, GameType::Quest);
    view->PreInit(
        Member({.userId = userId, .guildDataId = 1, .characterMstId = job, .battleDecorationBody = decoration}), 0.65f,
        {}, 1, false);
    view->Init(shelf->resources, {}, avatar);
    return view;
  }
  // With the default type the enemy belongs to an ordinary quest. The master decides its kind and
  // size, and the boss flag is used both to find the master and in the member record.
  Ref<Fighter> AddEnemy(int userId, Vector3 place, bool isBoss = false, Varek::QuestType type = {}) {
    const auto master = EnemyMaster(isBoss);
    const auto view = Slot(place);
    const auto figure = MakeEnemy(view, master);
    view->EnemyPreInit(
        Member({.userId = userId, .attribute = 1, .guildDataId = 2, .size = master->size, .isBoss = isBoss}), master,
        nullptr, figure->enemyTargetMarker, type);
    view->EnemyInit(shelf->resources, {}, figure);
    // Starts the entrance, which takes time. Tests that need the enemy at its place let a second
    // pass first.
    view->AppearNormal(stage);
    return view;
  }
  void Act(const Ref<Fighter>& actor, const Ref<Fighter>& target, ActionFlag flag = ActionFlag::Damage) const {
    actor->ActionCheck({{.actionUserId = actor->UserId,
                         .receivedUserId = target->UserId,
                         .actionType = static_cast<int>(Varek::ActionType::Skill),
                         .cardMstId = actor->isOwn ? fireSword->CardMstId() : 0,
                         .skillMstId = enemySkill,
                         .actionFlag = static_cast<int>(flag),
                         .actionValue = 300}},
                       {target});
  }
  // Waits for the state to begin, so it must be called before a short one is over. A state that
  // never comes ends the wait as a failure.
  void SeeState(const Ref<Fighter>& view, const char* state) {
    WaitUntil(state, [&] { return view->animator->CurrentState().IsName(state); });
  }
  static size_t CountObjects() {
    size_t count = 0;
    // Calls itself for the children, whose answers are not needed. The object itself is counted
    // too, so a root with two children adds three.
    const std::function<bool(SceneObject&)> visit = [&](SceneObject& object) {
      count++;
      for (auto* child : object.Children()) visit(*child);
      return true;
    };
    SceneObject::ForEachRoot(visit);
    return count;
  }
};

}  // namespace

TEST_F(QuestCharacterWalk, ASkillStepsInHitsOnceAndComesBack) {
  // The last argument gives the hero a decoration, whose effect is looked for below.
  const auto hero = AddMember(1, 3, {-3, -2}, 1), wolf = AddEnemy(2, {3, -2});
  wolf->UserTargetMarkerShow();
  hero->UserTargetMarkerShow();
  Pass(1);
  Shot("stand");
  EXPECT_TRUE(hero->characterPos->GetComponentInChildren<Engine::Effect>()->IsPlaying()) << "its decoration";
  Act(hero, wolf);
  Pass(0.5);
  Shot("charge");
  // The health of the target is held from the start of the action, while the hit is still to come.
  EXPECT_EQ(listener->heard, "hold2 Charge1 ");
  // From -3 the hero has stepped 1.2 towards the wolf. Only characterPos moves, so the slot keeps
  // the place to return to.
  EXPECT_NEAR(hero->characterPos->GetTransform().StagePosition().x, -1.8, 0.05);
  SeeState(wolf, "Damage");
  Pass(0.1);
  Shot("hit");
  WaitUntil("its return", [&] { return !hero->isAnimate; });
  EXPECT_EQ(listener->heard, "hold2 Charge1 Hit1 ");
  EXPECT_FLOAT_EQ(hero->characterPos->GetTransform().StagePosition().x, -3);

  // Emptied so that the wolf's blow can be compared by itself.
  listener->heard.clear();
  Act(wolf, hero);
  SeeState(hero, "Damage");
  Pass(0.1);
  Shot("struck");
  EXPECT_EQ(listener->heard, "hold1 Active2 Hit2 ");
  // The wolf stands to the right and steps the other way, so its x falls below 3.
  EXPECT_LT(wolf->characterPos->GetTransform().StagePosition().x, 3);
}

// The step back of the first used to call the second off, whose targets then waited for a hit that never came.
TEST_F(QuestCharacterWalk, AnActionThatComesRightBehindAHitIsPlayedToo) {
  const auto hero = AddMember(1, 1, {-3, -2}), wolf = AddEnemy(2, {3, -2});
  Pass(1);
  Act(hero, wolf);
  SeeState(wolf, "Damage");
  // Sent as soon as the wolf flinches, while the hero is still to step back. The target is the
  // hero himself, hence hold1 in the notes.
  Act(hero, hero, ActionFlag::Recovery);
  // The flag has to stay set from the first action to the end of the second. If it fell in
  // between, the wait would end early and the notes would lack the second half.
  WaitUntil("its return", [&] { return !hero->isAnimate; });
  EXPECT_EQ(listener->heard, "hold2 Charge1 Hit1 hold1 Charge1 Hit1 ");
  EXPECT_FLOAT_EQ(hero->characterPos->GetTransform().StagePosition().x, -3);
}

TEST_F(QuestCharacterWalk, ABlowBehindALaserSkillIsAPlainOneAgain) {
  const auto hero = AddMember(1, 1, {-3, -2}), wolf = AddEnemy(2, {3, -2});
  // Both blows use this same skill, so the card is all that differs between them: with it the
  // laser appears, with card 0 the plain charge.
  const auto skill =
      Varek::Model::Skill::SkillMstModelRepository::GetBy(&Varek::Data::Mst::SkillMstRecord::attackEffect, 1);
  Pass(1);
  const auto charge = [&](int cardMstId) {
    hero->ActionCheck({{.actionUserId = 1,
                        .receivedUserId = 2,
                        .cardMstId = cardMstId,
                        .skillMstId = skill->skillMstId,
                        .actionFlag = static_cast<int>(ActionFlag::Damage),
                        .actionValue = 300}},
                      {wolf});
    SeeState(wolf, "Damage");
    // The effect is read while the wolf flinches, because it is gone after the action.
    const std::string name = hero->chargeEffectPos->Children().at(0)->Name();
    // Waits until the effect is cleared away as well, or the next call could read the name of the
    // one before.
    WaitUntil("its return", [&] { return !hero->isAnimate && hero->chargeEffectPos->Children().empty(); });
    return name;
  };
  EXPECT_EQ(charge(fireSword->CardMstId()), "laserAttackEffect0(Clone)");
  EXPECT_EQ(charge(0), "attackChargeEffect0(Clone)");
}

TEST_F(QuestCharacterWalk, AMemberWhoseSheetIsRefusedFightsInGrey) {
  server.faults.Add({.path = "*character_spine*", .times = Fault::Always, .httpStatus = 404});
  const auto hero = AddMember(1, 5, {-3, -2}), wolf = AddEnemy(2, {3, -2});
  // The place for hits is only there once the stand-by figure has been set up, and an action needs
  // it.
  WaitUntil("the place where hits show", [&] { return hero->effectPos != nullptr; });
  EXPECT_EQ(hero->skeletonAnim->Page(0), SpriteSource::FindTexture("figure-standby-job"));
  Act(hero, wolf);
  SeeState(wolf, "Damage");
  Shot("grey");
}

TEST_F(QuestCharacterWalk, TheMiniGamesCharacterIgnoresHitsAndFallsAndTheirEnemyHasItsParts) {
  const auto cleaner = Instantiate<CleanCharacterActionView>(shelf->cleaner, stage.Get());
  cleaner->GetObject().SetActive(true);
  const auto figure = MakeAvatar(cleaner, 1, GameType::Clean);
  figure->SetTag("Spine");
  cleaner->Init(shelf->cleanResources);
  EXPECT_EQ(cleaner->GetEnemyDeath(0), shelf->cleanResources->EnemyDeath[0]);
  EXPECT_FALSE(cleaner->EffAura()->IsActive());
  Pass(1);
  // Starts the blow through the animator, as there is no ActionCheck for this character here.
  cleaner->animator->SetBool("Action", true);
  WaitUntil("the blow", [&] { return listener->heard.find("Hit") != std::string::npos; });
  cleaner->DeadCheck(true);
  // A fighter in a quest would fall at this call. This one stays alive, and the hit before it has
  // brought no error.
  EXPECT_TRUE(cleaner->isAlive);

  const auto enemy = Instantiate<EnemyView>(shelf->miniEnemy, stage.Get());
  enemy->GetObject().SetActive(true);
  enemy->GetObject().GetTransform().SetStagePosition({3, 0});
  Pass(1);
  Shot("mini-game");
  // The enemy was given no figure by the test, so the rig shows that the view fetched one by
  // itself.
  EXPECT_TRUE(enemy->EnemyMeshRenderer()->GetRig());
  EXPECT_FALSE(enemy->Selected()->IsActive());
}

TEST_F(QuestCharacterWalk, EnemiesOfACollaborationDissolve) {
  const auto wolf = AddEnemy(2, {-2, -2}, false, Varek::QuestType::Pelq),
             boss = AddEnemy(3, {2, -3}, true, Varek::QuestType::Pelq);
  // Both get the material that can dissolve before they die, as the end of these quests plays on
  // it.
  for (const auto& view : {wolf, boss})
    view->enemySpineManager->SetMaterial(
        MaterialOf(Varek::View::Common::EnemySpineShader::SkeletonSimpleColorCutoffFx));
  Pass(1);
  // The two leave by different ways, the wolf by the common death and the boss by its own task,
  // and both have to dissolve.
  wolf->QuestCharacterDie(false, stage, true);
  boss->StartTask(boss->NormalBossDeathStart(
      {.isLastWave = true, .isScaleAnimeEnabled = false, .questType = Varek::QuestType::Pelq}));
  Pass(1.7);
  Shot("dissolving");
  // In the middle of the effect the object must still be there, or the dissolving would not be
  // seen.
  EXPECT_TRUE(wolf->GetObject().IsActive());
  WaitUntil("their ends", [&] { return !wolf->GetObject().IsActive() && !boss->GetObject().IsActive(); });
  EXPECT_EQ(boss->skeletonAnim->Alpha(), 0);
}

TEST_F(QuestCharacterWalk, ARaidsBodyDoesNotFlinchWhileItIsDownAndLeavesWhenBeaten) {
  // Filled in before the raid body is set up, as its data stands apart from that of the other
  // enemies.
  QuestBattleDataManager::Instance().GveUniteEnemy.emplace().magnificationScale = 200;
  const auto body = Slot({2, -3});
  body->RaidbossUnionInit(EnemyMaster(true), MakeEnemy(body, EnemyMaster(true)));
  // Mode 2 is the one in which the body lies down, with Idle2 as its resting state. The hit below
  // must not take it out of that state.
  body->animator->SetInteger("ModeNum", 2);
  Pass(1);
  body->DamagedMotion(body, 1);
  Pass(0.1);
  EXPECT_TRUE(body->animator->CurrentState().IsName("Idle2"));
  // The check for flinching must not keep the body from leaving, so its end is played from the
  // same state.
  body->StartTask(body->NormalBossDeathStart({.sceneEffectRoot = stage, .isLastWave = true}));
  WaitUntil("its end", [&] { return !body->GetObject().IsActive(); });
}

TEST_F(QuestCharacterWalk, AMemberFallsAndRisesAndEnemiesLeave) {
  const auto hero = AddMember(1, 1, {-3, -2}), boss = AddEnemy(3, {4, -4}, true), wolf = AddEnemy(2, {3, 1});
  // The enemies have only just begun to appear when they are told to die, so the order has to wait
  // for the end of the entrance.
  for (const auto& view : {hero, wolf, boss}) view->QuestCharacterDie(false, stage, true);
  EXPECT_TRUE(wolf->isAlive) << "it finishes its entrance first";
  SeeState(hero, "Dead");
  WaitUntil("the wolf's end", [&] { return !wolf->GetObject().IsActive(); });
  Shot("fallen");
  // A fallen member stays on the stage with its waiting sign. A boss stays too, because it leaves
  // only through the task started below.
  EXPECT_TRUE(hero->waiting->IsActive() && boss->GetObject().IsActive());
  hero->DeadCheck(false);
  SeeState(hero, "Idle");
  boss->StartTask(boss->NormalBossDeathStart({.sceneEffectRoot = stage, .isLastWave = true}));
  // The end of the boss takes between 5.5 and 6.5 seconds. The two checks bracket it, so a change
  // to its length shows up here.
  Pass(5.5);
  EXPECT_TRUE(boss->GetObject().IsActive());
  Pass(1);
  EXPECT_FALSE(boss->GetObject().IsActive());
}

TEST_F(QuestCharacterWalk, AFallenMemberWhoseFigureComesLateLiesDownAgain) {
  const auto hero = AddMember(1, 1, {-3, -2});
  hero->QuestCharacterDie(false, stage, false);
  SeeState(hero, "Dead");
  // A new figure is loaded for a fighter who is already down, and it knows nothing of the fall.
  hero->spineAvatar->Initialize(Varek::CharacterModelRepository::MakeByCharacterMstId(3), fireSword, {0.65f, 0.65f});
  Pass(1);
  // The fighter counts as dead already, yet a repeated call must not be skipped as done, because
  // it lays the new figure down.
  hero->QuestCharacterDie(false, stage, false);  // as with each situation
  SeeState(hero, "Dead");
}

TEST_F(QuestCharacterWalk, AHowlHitsNobodyAndTheNextSkillDoes) {
  const auto hero = AddMember(1, 1, {-3, -2}), boss = AddEnemy(2, {4, -3}, true);
  boss->StartTask(boss->HowlingBossMotion(0.1f));
  Pass(4);
  // A howl moves like a skill but has no target, so neither a hold nor a hit may be noted.
  EXPECT_EQ(listener->heard, "");
  // The howl must leave nothing behind that would turn this skill into another one without a hit.
  Act(boss, hero);
  SeeState(hero, "Damage");
}

// One that had not begun was called off, as if it were cut short.
TEST_F(QuestCharacterWalk, AnActionThatWaitsFollowsTheBlowsOfALongSkill) {
  const auto hero = AddMember(1, 1, {-3, -2}), wolf = AddEnemy(2, {3, -2});
  Pass(1);
  Act(wolf, hero);
  // Called in the same step as Act, so these blows start while the action is still waiting. The
  // hero's flinch shows that the action was kept.
  Fighter::DamagedMotionDirect(wolf, 300);
  SeeState(hero, "Damage");
}

// The howl's own event used to call it off.
TEST_F(QuestCharacterWalk, AnActionThatComesDuringAHowlFollowsIt) {
  const auto hero = AddMember(1, 1, {-3, -2}), boss = AddEnemy(2, {4, -3}, true);
  boss->StartTask(boss->HowlingBossMotion(0.1f));
  // Skill06 is the state of the howl. Waiting for it makes sure that the action arrives in the
  // middle and not before.
  SeeState(boss, "Skill06");
  Act(boss, hero);
  SeeState(hero, "Damage");
}

TEST_F(QuestCharacterWalk, ALongFightLeavesNoObjectsBehind) {
  const auto hero = AddMember(1, 1, {-3, -2}), wolf = AddEnemy(2, {3, -2});
  hero->isMyCharacter = true;
  // The entrance and its effects have to be over before counting, or their objects would be in the
  // first count and not in the second.
  Pass(5);
  const size_t before = CountObjects();
  for (int round = 0; round < 12; round++) {
    // The rounds go by threes: round 0 strikes the wolf, round 1 heals the hero and round 2
    // strengthens his attack. Twelve rounds play each kind four times.
    Act(hero, round % 3 ? hero : wolf,
        std::array{ActionFlag::Damage, ActionFlag::Recovery, ActionFlag::AttackBuff}[round % 3]);
    Act(wolf, hero);
    Pass(2);
  }
  // Gives the last effects time to end, so what is still there afterwards has been left behind for
  // good.
  Pass(5);
  EXPECT_EQ(CountObjects(), before);
}

}  // namespace Play
