/*
 * Puts single fighters, status panels and replay marks on a bare stage and drives them directly,
 * with no battle around them. SetUp fills the shared GvgBattleDataManager with two guilds; Join
 * adds member records to it, and Add builds a fighter view on top of such a record. Tests hand
 * records made by Hit to a fighter, let time pass, and then look at its animator, its offset from
 * its place and the log kept by Witness. That log is one string compared as a whole, so it checks
 * the order of the calls as well as their presence.
 */
#include "game/config/battle/BattleConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/data_asset/GvgBattleResourceData.h"
#include "game/event_handler/battle/IBattleEventHandler.h"
#include "game/event_handler/gvg_battle/IGvgBattleUiEventHandler.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/net/gvg_battle/GvgBattlePushes.h"
#include "game/view/character/battle/CharacterActionView.h"
#include "game/view/common/battle/GvgReplayChapterPartsView.h"
#include "game/view/common/battle/status/CharacterStatusUiView.h"
#include "game/view/effect/EffectManager.h"
#include "tests/play/stage/Cast.h"

namespace Play {
namespace {

using namespace Varek::Data::GvgBattle;
using Fighter = Varek::View::Character::CharacterActionView;
using Panel = Varek::View::Common::CharacterStatusUiView;
using Mark = Varek::View::Common::GvgReplayChapterPartsView;
using Varek::ActionFlag;
using Varek::Net::Socket::GvgBattle::Response::GvgBattleUserActRes;
using Varek::View::Character::SpineAvatar;
using Members = Varek::Model::GvgBattle::GvgBattleGuildMemberModelRepository;

constexpr int ann = 1, ben = 2, cat = 3;  // of the own guild; dee and her guild fight against them
// Ids below dee belong to the own guild, and the last digit picks character and rank, so 11 and 1
// share both. A new id has to keep to this split and must not end in zero.
constexpr int dee = 11, eli = 12;
constexpr int ownGuild = 1, enemyGuild = 2;

// Stands beside the screen, in place of stage and display, and notes what it is told.
class Witness : public Component,
                public Varek::EventHandler::Battle::IBattleEventHandler,
                public Varek::EventHandler::GvgBattle::IGvgBattleUiEventHandler,
                public Varek::EventHandler::GvgBattle::IGvgBattleStage {
 public:
  // Entries end in a space and are appended in the order of the calls, as in "hold1 Charge1 Hit1
  // ".
  std::string heard;
  int shipHits{};
  // The fighter asks for these through SpModeCheck and IsEndBattle, so a test can change the
  // situation by setting a field.
  bool isHunting{}, isOver{};

  // The callback is dropped and never run.
  void OnCheckBattlePlaying(std::function<void()>) override {}
  // Notes the first id alone, so the list must not be empty.
  void OnLockUpdateHpData(const std::vector<int>& userIds) override { Note("hold", userIds[0]); }
  void OnSpineEventKeyCheck(const std::string& key, int userId) override { Note(key, userId); }
  void OnResetBuffType() override { heard += "next "; }

  bool SpModeCheck() const override { return isHunting; }
  bool EffectHideTimeCheck() const override { return true; }
  bool IsEndBattle() const override { return isOver; }
  void ScreenCameraShakeWithTime(float) override {}
  void SkillNameView(int, const std::string& name) override { heard += name + " "; }
  // Counted apart from the log, because ShowSiegeDamage already writes the amount there.
  void SiegeDamage() override { shipHits++; }
  void ShowSiegeDamage(int damage, bool) override { Note("ship", damage); }

 private:
  void Note(const std::string& what, int value) { heard += fmt::format("{}{} ", what, value); }
};

// Holds what Add copies from: the resources given to each fighter, and the templates for fighter
// and avatar.
class Shelf : public Component {
 public:
  WIRED(Varek::DataAsset::GvgBattleResourceData, resources);
  WIRED_TEMPLATE(Fighter, slot);
  WIRED_TEMPLATE(SpineAvatar, avatar);
};

// Row finds this component after loading the scene and picks one of its templates through a
// pointer to member.
class Board : public Component {
 public:
  WIRED_TEMPLATE(Panel, panel);
  WIRED_TEMPLATE(Mark, mark);
};
SCENE("GvgFighterTest", Board);

// Members of two guilds on a bare stage, without a battle around them.
class GuildFighterWalk : public Cast {
 protected:
  Ref<Shelf> shelf;
  Ref<Witness> witness;
  Ref<Varek::Manager::GvgBattle::EffectManager> pool;
  // Add appends here, and the tests pass the whole list to ActionCheck, so a fighter has to be
  // added before it can be found as a target.
  Fighter::Views views;
  Ptr<Varek::CardModel> fireSword;

  void SetUp() override {
    Cast::SetUp();
    SceneObject& screen = Varek::BaseController::Instance()->GetObject();
    // The children go dark while the screen object itself stays active, since the witness is
    // attached to it next.
    for (auto* part : screen.Children()) part->SetActive(false);
    screen.SetActive(true);  // it runs the tasks that outlast their views
    witness = screen.AddComponent<Witness>();
    const auto store = SceneObject::Create("shelf");
    // Switched off before anything is put in it; Add later hangs the fighters' panels under it as
    // well.
    store->SetActive(false);
    shelf = store->AddComponent<Shelf>();
    pool = stage->AddComponent<Varek::Manager::GvgBattle::EffectManager>();
    fireSword = Varek::CardModelRepository::GetCardModel(
        Varek::CardMstModelRepository::GetWhere([](auto& card) { return card.name == "Until Dawn"; }).at(0)->cardMstId);
    auto& battle = GvgBattleDataManager::Instance();
    // The manager is a single shared instance, so members joined by an earlier test would
    // otherwise still be in its lists.
    battle.Clear();
    battle.gvgBattle =
        MakePtr<GvgBattleValue>(GvgBattleValue{.ownGuildDataId = ownGuild, .enemyGuildDataId = enemyGuild});
    battle.gvgBattleGeneral = MakePtr<GvgBattleGeneralValue>();
    // The guild's id doubles as its side, 1 for the own guild and 2 for the enemy.
    for (const int guild : {ownGuild, enemyGuild})
      battle.gvgBattleGuild.push_back(
          MakePtr<GvgBattleGuildRecord>(GvgBattleGuildRecord{.guildDataId = guild, .side = guild}));
  }

  // Adds the data record without any view. The pointer returned shares the record held by the
  // manager, so a test that changes hp or maxHp through it changes what the game code finds. For
  // example, 12 gives the enemy guild, character 2 and rank 2, with 1000 of 1000 hp.
  static Ptr<GvgBattleGuildMemberRecord> Join(int userId, const char* name, bool isFront = true) {
    const bool isOwn = userId < dee;
    return GvgBattleDataManager::Instance().gvgBattleGuildMember.emplace_back(
        MakePtr<GvgBattleGuildMemberRecord>(GvgBattleGuildMemberRecord{.userId = userId,
                                                                       .name = name,
                                                                       .guildDataId = isOwn ? ownGuild : enemyGuild,
                                                                       .characterMstId = userId % 10,
                                                                       .partySequence = isFront ? 1 : 2,
                                                                       .memberRank = userId % 10,
                                                                       .hp = 1000,
                                                                       .maxHp = 1000,
                                                                       .battleDecorationBody = userId == ann}));
  }

  Ref<Fighter> Add(int userId, const char* name, Vector3 place, bool isFront = true) {
    // The record has to exist first, because Init below gets its member from FindByUserId.
    const auto member = Join(userId, name, isFront);
    const auto view = Instantiate<Fighter>(shelf->slot, stage.Get());
    view->GetObject().SetActive(true);
    view->GetObject().GetTransform().SetStagePosition(place);
    // These flags are derived from the id by hand and set before Init, in line with the guild that
    // Join chose.
    view->UserId = userId;
    view->isOwn = userId < dee;
    view->isEnemy = !view->isOwn;
    view->isMyCharacter = userId == ann;
    view->isFront = isFront;
    const auto avatar = Instantiate<SpineAvatar>(shelf->avatar, view->characterPos.Get());
    avatar->GetObject().SetActive(true);
    // Zero puts the avatar exactly on characterPos, the part whose offset StepOf and SeeReturn
    // measure.
    avatar->GetObject().GetTransform().SetLocalStagePosition({});
    // Enemies stand on the right in these tests, so they are mirrored to face the own guild.
    avatar->GetObject().GetTransform().SetMirrored(view->isEnemy);
    avatar->MecanimEvents()->characterUseType = Varek::View::Character::SpineMecanimEvents::GameType::Gvg;
    avatar->Initialize(Varek::CharacterModelRepository::MakeByCharacterMstId(member->characterMstId), fireSword,
                       {0.7f, 0.7f});
    view->characterStatus = SceneObject::Create("panel", &shelf->GetObject())->AddComponent<Panel>();
    // The witness is passed as the stage, which is how the fighter's calls end up in its log.
    view->Init(Ref<Varek::EventHandler::GvgBattle::IGvgBattleStage>(witness.Get(), witness.Get()), shelf->resources,
               pool, &avatar->GetObject(), Members::FindByUserId(userId), {}, 0.7f, false, true);
    views.push_back(view);
    return view;
  }

  // The actor comes first: Hit(dee, ann) is Dee striking Ann. Card and skill are those of
  // fireSword, and a test wanting others changes a copy of the record.
  GvgBattleUserActInfluenceData Hit(int actor, int target, ActionFlag flag = ActionFlag::Damage, int value = 300) {
    return {.actionUserId = actor,
            .receivedUserId = target,
            .actionType = static_cast<int>(Varek::ActionType::Skill),
            .cardMstId = fireSword->CardMstId(),
            .skillMstId = fireSword->Slots().frontSkillMstModel->skillMstId,
            .actionFlag = static_cast<int>(flag),
            .actionValue = value};
  }
  // Copies in a row, each in the middle of its place.
  template <class T>
  std::vector<Ref<T>> Row(Engine::WiredTemplate<T> Board::* original, size_t count) {
    SceneManager::Load("GvgFighterTest");
    Pass(0.1);
    const auto board = SceneObject::FindFirst<Board>();
    std::vector<Ref<T>> row;
    while (row.size() < count) {
      // The pointer to member selects the template, so the same loop copies panels and marks.
      const auto copy = row.emplace_back(Instantiate<T>((*board).*original, &board->GetObject()));
      copy->GetObject().SetActive(true);
      // The copy is already in the row when its size is read, so the first of five stands at 140 -
      // 420 = -280 and the last at 280, with the third in the middle.
      copy->GetObject().GetTransform().SetAnchoredPosition({static_cast<float>(row.size()) * 140 - 420, 0});
    }
    return row;
  }
  // Waits instead of checking once, since the state is reached some time after the call that
  // causes it. The state's name also describes the wait.
  void SeeState(const Ref<Fighter>& view, const char* state) {
    WaitUntil(state, [&] { return view->animator->CurrentState().IsName(state); });
  }
  // Standing still isn't enough: the offset must be exactly zero, or a fighter would drift a
  // little with each action.
  void SeeReturn(const Ref<Fighter>& view) {
    WaitUntil("its return", [&] { return !view->IsMoving(); });
    EXPECT_EQ(view->characterPos->GetTransform().AnchoredPosition(), Vector2());
  }
  // Offset from the fighter's own place along x, positive to the right. Own fighters advance with
  // positive values and enemies with negative ones.
  static float StepOf(const Ref<Fighter>& view) { return view->characterPos->GetTransform().AnchoredPosition().x; }
};

}  // namespace

TEST_F(GuildFighterWalk, ASkillHitsOnceAndASecondActionIsDropped) {
  const auto own = Add(ann, "Ann", {-3, -2}), comrade = Add(ben, "Ben", {-4, 1}), enemy = Add(dee, "Dee", {3, -2});
  own->CounterShieldEffectView(true);
  comrade->UltimateBuffVisible(true, 5);
  enemy->UserTargetMarkerShow();
  Pass(1);
  Shot("stand");
  const std::string skill = fireSword->Slots().frontSkillMstModel->name;
  // Index 1 picks the second record, Ann's blow at Dee; the first one has Dee as its actor.
  own->ActionCheck({{Hit(dee, ann), Hit(ann, dee)}}, 1, views, {});
  // Comes before any time has passed, so the first action is still running and this one must be
  // dropped, not queued.
  own->ActionCheck({{Hit(ann, ben, ActionFlag::Recovery)}}, 0, views, {});
  Pass(0.5);
  EXPECT_GT(StepOf(own), 1);
  SeeState(enemy, "Damage");
  Pass(0.1);
  Shot("hit");
  own->DeadCheck(false);  // as each situation says of who lives
  EXPECT_TRUE(own->IsMoving());
  SeeReturn(own);
  // One skill name, one hold, one charge and one hit. Had the heal been played too, its entries
  // would follow here.
  EXPECT_EQ(witness->heard, skill + " hold1 Charge1 Hit1 ");

  // After the return a new action is accepted again, this time from the mirrored side.
  enemy->ActionCheck({{Hit(dee, ann)}}, 0, views, {});
  Pass(0.5);
  EXPECT_LT(StepOf(enemy), -1);
  SeeReturn(enemy);
}

// A blade, a spell and its beam, buffs and heals, all out of the pool and back into it.
TEST_F(GuildFighterWalk, EveryKindOfSkillIsPlayedAndLeavesNothingBehind) {
  const auto own = Add(ann, "Ann", {-3, -2}), comrade = Add(ben, "Ben", {-4, 1}), enemy = Add(dee, "Dee", {3, -2});
  const auto blade = Hit(ann, dee);
  auto spell = blade, beam = blade;
  // Spell and beam share the first card with a BOK weapon. The spell keeps the skill of fireSword,
  // while the beam also gets the first skill whose attackEffect is 1.
  spell.cardMstId = beam.cardMstId =
      Varek::CardMstModelRepository::GetWhere(
          [](auto& card) { return card.weaponType == static_cast<int>(Varek::View::Character::WeaponType::BOK); })
          .at(0)
          ->cardMstId;
  beam.skillMstId =
      Varek::Model::Skill::SkillMstModelRepository::GetWhere([](auto& skill) { return skill.attackEffect == 1; })
          .at(0)
          ->skillMstId;
  // Plays the three kinds one after another and returns the number of objects left in all scene
  // roots, inactive ones included if Children lists them.
  const auto fight = [&] {
    for (const auto& [kind, record] : {std::pair("blade", blade), {"spell", spell}, {"beam", beam}}) {
      own->ActionCheck({{record, Hit(ann, ben, ActionFlag::AttackBuff, 3)}}, 0, views, {});
      EXPECT_EQ(own->animator->GetInteger("RoleType"), 4) << "a fighter's motion, whatever the weapon";
      SeeState(enemy, "Damage");
      Pass(0.1);
      Shot(kind);
      SeeReturn(own);
      comrade->ActionRecovery(true);
    }
    // Effects may outlast the fighter's return, so they get time to end before the count.
    Pass(5);
    size_t count = 0;
    // A std::function, because the lambda calls itself to walk down the tree.
    const std::function<void(SceneObject&)> visit = [&](SceneObject& object) {
      count++;
      for (auto* child : object.Children()) visit(*child);
    };
    SceneObject::ForEachRoot([&](SceneObject& root) {
      visit(root);
      return true;
    });
    return count;
  };
  Pass(1);
  // The first round may leave new objects in the pool, so its count is ignored. The second and
  // third must agree, and a leftover object from any skill would make the third larger.
  fight();
  const size_t before = fight();
  EXPECT_EQ(fight(), before);
}

TEST_F(GuildFighterWalk, WhateverEndsAnActionBringsItsMemberBack) {
  const auto own = Add(ann, "Ann", {-3, -2}), enemy = Add(dee, "Dee", {3, -2});
  Pass(1);
  // Checks that Dee has really set out, for otherwise the returns below would prove nothing.
  const auto act = [&] {
    enemy->ActionCheck({{Hit(dee, ann)}}, 0, views, {});
    Pass(0.3);
    EXPECT_TRUE(enemy->IsMoving());
  };
  act();
  // Called on Ann with Dee as the other party; it is Dee, whose action this ends, who has to walk
  // back.
  own->DamagedMotionDirect(enemy, 10);
  SeeReturn(enemy);
  act();
  // A reset has to stop the movement at once, so this is checked without waiting.
  enemy->ResetInfomation(Members::FindByUserId(dee));
  EXPECT_FALSE(enemy->IsMoving());
  Pass(3);
  act();
  // Forces the animator out of the attack, so the return can't depend on that motion playing to
  // its end.
  enemy->animator->Play("Idle");
  enemy->animator->SetBool("Attack", false);
  SeeReturn(enemy);
}

TEST_F(GuildFighterWalk, AMemberFallsAndRisesAndOneWhoIsRevivedInTimeStaysUp) {
  const auto own = Add(ann, "Ann", {-3, -2}), enemy = Add(dee, "Dee", {3, -2});
  const auto& members = GvgBattleDataManager::Instance().gvgBattleGuildMember;
  Pass(1);
  // Writes hp into all records before telling the views. The same call is made with 0 and with
  // 500, so hp decides whether a member falls.
  const auto strike = [&](int hp) {
    for (const auto& member : members) member->hp = hp;
    for (const auto& view : views) view->GvgCharacterDie(false, {});
  };
  strike(0);
  Pass(0.5);
  // Half a second after the fall began the members have hp again, and a second later both must
  // still count as alive.
  strike(500);
  Pass(1);
  EXPECT_TRUE(own->isAlive && enemy->isAlive);
  strike(0);
  SeeState(own, "Dead");
  Pass(1);
  Shot("fallen");
  EXPECT_TRUE(own->Tamasi()->IsActive());
  // Ann's collider stays on while she lies there, unlike that of the fallen enemy.
  EXPECT_TRUE(own->CharacterPosCollider()->IsEnabled());
  EXPECT_FALSE(enemy->CharacterPosCollider()->IsEnabled()) << "nobody can aim at a fallen enemy";
  // Swaps the avatar of a fallen member for character 3; the next strike must make the new one
  // fall too.
  own->spineAvatar->ReInitialize(Varek::CharacterModelRepository::MakeByCharacterMstId(3), fireSword);
  strike(0);
  SeeState(own, "Dead");  // with another deck, too
  enemy->ActionRecovery(false);
  own->ActionRecovery(true);
  SeeState(own, "Idle");
  EXPECT_TRUE(enemy->CharacterPosCollider()->IsEnabled());
  own->HideCharacter();
  // Neither answer about who lives may switch the collider of a hidden fighter back on.
  own->DeadCheck(true);
  own->DeadCheck(false);
  EXPECT_FALSE(own->CharacterPosCollider()->IsEnabled()) << "nor at one who can't be seen";
}

TEST_F(GuildFighterWalk, AShipIsStruckWithTheCrowdsHelpUntilTheBattleEnds) {
  const auto own = Add(ann, "Ann", {-3, -2});
  std::vector<Ref<SceneObject>> points;
  for (int i = 0; i < 5; i++) points.push_back(SceneObject::Create("point", stage.Get()));
  // A blow of 70 at the ship, followed by enough time for the whole action, so the log is complete
  // when it is read.
  const auto act = [&] {
    own->ActionCheckSiege({3, 0}, {{Hit(ann, dee, ActionFlag::Damage, 70)}}, false, points, SupportRate::Big);
    Pass(3);
  };
  Pass(1);
  // A miss with value 0. It still ends in a return, but must leave nothing under chargeEffectPos,
  // in contrast to the ship action below.
  own->ActionCheck({{Hit(ann, dee, ActionFlag::Miss, 0)}}, 0, views, {});
  SeeReturn(own);
  EXPECT_TRUE(own->chargeEffectPos->Children().empty()) << "a skill that fails";
  witness->heard.clear();
  act();
  EXPECT_FALSE(own->chargeEffectPos->Children().empty());
  // The damage is shown between the charge and the hit. There is no skill name and no hold here,
  // unlike in a blow at a fighter.
  EXPECT_EQ(witness->heard, "Charge1 ship70 Hit1 ");
  EXPECT_EQ(witness->shipHits, 1);
  // With the battle over the same action may still be started, but the count of ship hits must
  // stay at 1.
  witness->isOver = true;
  act();
  EXPECT_EQ(witness->shipHits, 1);
  // Without records, or with one that isn't there, nothing happens.
  own->ActionCheckSiege({}, {}, false, {}, {});
  // Index 3 into an empty list has to be ignored, not read.
  own->ActionCheck({}, 3, views, {});
  EXPECT_FALSE(own->IsMoving());
}

TEST_F(GuildFighterWalk, PanelsShowTheFrontRowAndPopTheValuesOfAHit) {
  Join(ann, "Ann");
  Join(ben, "Benedict the Patient");
  Join(cat, "Cat", false);
  Join(dee, "Dee");
  // A full value of zero must not upset the panel, though a share of hp can't be had by dividing
  // by it.
  Join(eli, "Eli")->maxHp = 0;
  const auto panels = Row(&Board::panel, 5);
  // Panels follow the order of the ids, so panels[3] is Dee's.
  for (size_t i = 0; const int userId : {ann, ben, cat, dee, eli}) panels[i++]->Init(userId, false);
  Pass(1);
  const auto& panel = panels[3];
  EXPECT_EQ(panel->GetObject().Name(), "StatusPartsEnemy1");
  const auto member = Members::FindByUserId(dee);
  int calls = 0;
  // Writes the new hp, offers it to the panel and returns the value the panel now holds, which
  // lags behind while the panel is locked.
  const auto update = [&](int hp) {
    member->hp = hp;
    panel->UpdateHpData(member, [&](auto) { calls++; });
    return panel->HpMemory();
  };
  member->attackEffectLevel = -3;
  member->defenceEffectLevel = 2;
  EXPECT_EQ(update(700), 700);
  panel->LockUpdateHpData();
  // Locked, the panel keeps 700 although the member has 600.
  EXPECT_EQ(update(600), 700);
  // A lock that nobody lifts lapses by itself: after 5.1 seconds the update to 400 goes through.
  Pass(5.1);
  EXPECT_EQ(update(400), 400);
  panel->LockUpdateHpData();
  update(250);
  // Unlocking takes over the 250 that was held back, with no further update.
  panel->UnlockUpdateHpData(member, {});
  EXPECT_EQ(panel->HpMemory(), 250);
  // The updates to 700 and 400 ran the callback; those to 600 and 250 met a lock and did not.
  EXPECT_EQ(calls, 2);

  // Four records, but two targets that alternate. The hit event with true must log nothing, and
  // the one with false logs "next " twice, not four times.
  panel->SetInfluenceDataAndReceivedCharacterStatus({Hit(dee, ben), Hit(dee, ann), Hit(dee, ben), Hit(dee, ann)});
  panel->SpineEventKeyHit(true);
  EXPECT_EQ(witness->heard, "");
  panel->SpineEventKeyHit(false);
  EXPECT_EQ(witness->heard, "next next ");
  panel->AiPlayerCheck(true);
  panel->MemberTargetMarkerShow(2);
  panel->CheckStatusAnimationSynchronization();
  Varek::Config::Battle::BattleConfig::StatusAnimationNowTime = 1;
  Pass(1);
  Shot("panels");
  const char* aim = "StatusPartsEnemy1/targetMarkerListItems#0";
  EXPECT_TRUE(IsShown(aim));
  // The change of row takes effect on the marker through ReInit, which has to hide it.
  member->partySequence = static_cast<int>(PartySequenceType::Back);
  panel->ReInit();
  EXPECT_FALSE(IsShown(aim)) << "nobody reaches the back row";
}

TEST_F(GuildFighterWalk, MarksOfAReplayShowTheirKindAndGrow) {
  using enum Varek::Data::GvgBattle::ChapterType;
  const auto marks = Row(&Board::mark, 5);
  // One card's art serves for all five chapters, including those that aren't about an art.
  const int art = Varek::CardMstModelRepository::GetWhere([](auto& card) { return card.artMstId > 0 && card.kind > 0; })
                      .at(0)
                      ->artMstId;
  float x = -420;
  for (size_t i = 0; const auto type : {BattleStart, TimeRemaining10, LhsArt, RhsArt, RhsSiege}) {
    Varek::View::Common::GvgReplayChapter chapter(type, {});
    chapter.artMstId = art;
    // x grows before it is used, so the marks stand at -280 to 280, the same places Row gave them.
    marks[i++]->Initialize({x += 140, 0}, chapter);
  }
  for (const auto& mark : marks) mark->SetFocus(mark != marks[1]);
  Pass(1);
  Shot("marks");
  // Gives one character per mark, x for visible and - for hidden, in the order of the types above.
  const auto shown = [&](DisplayChapterType type) {
    std::string row;
    for (const auto& mark : marks) {
      mark->ChangeDisplay(type);
      row += mark->GetObject().IsActive() ? 'x' : '-';
    }
    return row;
  };
  EXPECT_EQ(shown(DisplayChapterType::Times), "xx---");
  EXPECT_EQ(shown(DisplayChapterType::Sieges), "----x");
  // Asked last, after the art marks were hidden twice, so this also shows that a hidden mark comes
  // back.
  EXPECT_EQ(shown(DisplayChapterType::Arts), "--xx-");
}

}  // namespace Play
