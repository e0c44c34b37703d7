/*
 * Runs the real stage and display of a guild battle without the states of the battle screen, so
 * that figures, camera and scenery can be checked by themselves. GuildStage::Enter fills the
 * guilds, loads both scenes and waits until the figures stand. Join, which needs the room id that
 * Enter has fetched, connects the relay and passes its pushes to the Referee. The Referee sits on
 * the screen's object, receives the events of both scenes and changes their mode together. Tests
 * that leave out Join call the stage directly and so decide themselves what happens when.
 */
#include "common/manager/sound/SoundManager.h"
#include "engine/effects/Effect.h"
#include "engine/render/device/RenderDevice.h"
#include "framework/reflector/ReflectorConnector.h"
#include "game/config/battle/BattleConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/data/gvg_battle/GvgBackgroundType.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/event_handler/battle/IBattleEventHandler.h"
#include "game/event_handler/gvg_battle/IGvgBattleUiEventHandler.h"
#include "game/manager/gvg_battle/stage/GvgBattlePlayManager.h"
#include "game/manager/gvg_battle/stage/GvgBattleSiegeEnemyManager.h"
#include "game/manager/gvg_battle/stage/GvgStageAvatars.h"
#include "game/manager/gvg_battle/stage/GvgStageCamera.h"
#include "game/manager/gvg_battle/ui/GvgBattleUiManager.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "game/net/gvg_battle/GvgBattleDebugApi.h"
#include "game/net/gvg_battle/GvgBattleReflectorRoom.h"
#include "game/net/gvg_battle/GvgBattleSocketClient.h"
#include "game/view/common/battle/status/CharacterStatusUiView.h"
#include "standin/guild/GuildBattles.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using namespace Varek::Data::GvgBattle;
using namespace Varek::Net::Socket::GvgBattle;
using Varek::EventHandler::GvgBattle::IGvgBattlePlayEventHandler;
using Varek::Manager::GvgBattle::GvgBattlePlayManager;
using Varek::Manager::GvgBattle::GvgBattleUiManager;
using Varek::Manager::GvgBattle::GvgStageAvatars;
using Varek::Manager::GvgBattle::GvgStageCamera;
using Ship = Varek::Manager::GvgBattle::GvgBattleSiegeEnemyManager;
using Varek::Model::GvgBattle::GvgBattleGuildMemberModelRepository;
using Varek::Model::GvgBattle::GvgBattleGuildModelRepository;
using Panel = Varek::View::Common::CharacterStatusUiView;
using Fighter = Varek::View::Character::CharacterActionView;
using Map = Varek::CharacterPositionMap;

// Stands beside the screen in place of the battle's states: it hands the pushes on, and has stage and display follow
// the mode of the own guild.
class Referee : public Component,
                public Varek::EventHandler::Battle::IBattleEventHandler,
                public IGvgBattlePlayEventHandler,
                public Varek::EventHandler::GvgBattle::IGvgBattleUiEventHandler {
 public:
  // Stage and display announce themselves when their scenes are loaded. Until then both are null,
  // and Enter waits for them.
  Ref<GvgBattlePlayManager> stage;
  Ref<GvgBattleUiManager> display;
  std::vector<int> reportedCards;
  // The mode that the stage has finished changing to. It lags behind the own guild's mode while a
  // change runs.
  GvgBattleSiegeMode shownMode = GvgBattleSiegeMode::Field;
  // While isChanging is set, acts and the stage's part of the pushes are dropped. A test that
  // awaits an opening must clear hasBegun first, as nothing here resets it.
  bool isChanging{}, isFollowing = true, hasFoughtShip{}, hasBegun{};

  void OnSendInstance(Ref<GvgBattlePlayManager> playManager) override { stage = playManager; }
  void OnSendInstance(Ref<GvgBattleUiManager> uiManager) override { display = uiManager; }
  void OnInstantiateStatusUi(const Varek::Model::GvgBattle::GvgBattleGuildMemberModel& member, Ref<Fighter> figure,
                             StatusCallback callback) override {
    display->InstantiateStatusUi(figure, callback);
  }
  void OnSetTargetPositionAtFrontCameraDelegate(ToFrontCamera getFunc) override {
    display->SetTargetPositionAtFrontCameraDelegate(getFunc);
  }
  // The stage knows where the figure is and the display draws the number, so the place passes
  // through here from one to the other.
  void OnShowActionValue(int userId, int value, ActionFlag flag, float size, bool isOwns, bool isMine) override {
    stage->GetTargetPosition(
        userId, flag, [&](Vector3 place) { display->ShowActionValue(value, flag, size, place, isOwns, isMine); });
  }

  void Hear(const GvgBattleSystemScheduleInfoRes& push) {
    const auto mode = GvgBattleGuildModelRepository::FindOwn().SiegeMode();
    // The display gets each push, even during a change, and reports the fallen back to the stage
    // by user id.
    display->OnSystemScheduleInfo(push, mode, [this](const auto& fallen) { stage->CharacterDie(fallen->UserId()); });
    if (isChanging) return;
    // The stage hears a push only while it shows the guild's mode. A push with another mode starts
    // the change instead. One that comes during a change isn't remembered, but the next push
    // compares the modes again.
    if (mode == shownMode) return stage->OnSystemScheduleInfo(push, mode, {});
    if (isFollowing) Change(mode);
  }
  void Hear(const GvgBattleUserActRes& act) {
    if (isChanging) return;
    // Siege has its own way of showing an act; field and recovery share the other.
    stage->StartTask(shownMode == GvgBattleSiegeMode::Siege ? stage->OnUserActSiege(act, {})
                                                            : stage->OnUserActField(act));
  }
  void Change(GvgBattleSiegeMode mode) {
    using enum GvgBattleSiegeMode;
    // Set before anything is started, so that a push arriving during the wait below can't begin a
    // second change.
    isChanging = true;
    display->StartTask(mode == Siege      ? display->SetBattleModeSiege(true, {}, false)
                       : mode == Recovery ? display->SetBattleModeRecovery(true)
                                          : display->SetBattleModeField(true, 0.5f, {}));
    // Runs when the stage has finished. Until then shownMode still holds the old mode, which the
    // choice of the way back below relies on.
    const auto done = [this, mode] {
      shownMode = mode;
      isChanging = false;
    };
    const auto change = [=, this]() -> Routine {
      if (mode == Siege) return stage->SetBattleModeSiegeFromField(done);
      if (mode == Recovery) return stage->SetBattleModeRecoveryFromField(done, {});
      // The field is reached by two different ways, and the mode still shown tells which: from the
      // ship or from the recovery.
      return shownMode == Siege ? stage->SetBattleModeFieldFromSiege(done)
                                : stage->SetBattleModeFieldFromRecovery(done);
    };
    // The display changes at once, but the stage first lets running actions end. The lambdas are
    // copied, as this function has returned by the time they are called.
    stage->StartTask(stage->WaitActionAsync([=, this] { stage->StartTask(change()); }));
  }

  void OnReportSelfUsedCardMstId(int cardMstId) override { reportedCards.push_back(cardMstId); }
  void OnSpineEventKeyCheck(const std::string&, int) override {}
  void OnCheckBattlePlaying(std::function<void()>) override {}
  void OnSetEffect(Ref<SceneObject> effect, int) override { stage->SetEffect(effect); }
  void OnFinishStartAnimation() override { hasBegun = true; }
  void SiegeShipResult(bool) override {}
  // The stage is told the mode it shows, not the one it is changing to.
  GvgBattleSiegeMode OnGetSiegeMode() override { return shownMode; }
  void OnCameraZoom(Vector3 place) override { stage->CameraZoom(place); }
  // Set by the first damage in a siege; tells a test that the ship was really fought before the
  // field came back.
  void OnShowSiegeDamage(int, bool) override { hasFoughtShip = true; }

  void OnPlayCameraOffForDebug() override {}
  void OnPlayStatusOffForDebug() override {}
  void OnPlayAvatarOffForDebug() override {}
  void OnBackgroundBigOffForDebug() override {}
  void OnBackgroundEffectOffForDebug() override {}
  void OnBackgroundObjectOffForDebug() override {}
  void OnCharacterDie(Ref<Panel> panel) override { stage->CharacterDie(panel->UserId()); }
  void OnRevivalBackgroundActivate(bool enable) override { stage->RevivalBackgroundActivate(enable); }
  void OnCameraMoveSpRecovery() override {}
  void OnPlaySeByCheckSpMode(const SoundPlayData&) override {}
  void OnSlideScreen(bool) override {}
  void OnActivateArrowButton(bool) override {}
  void OnSkillNameView(int, const std::string&) override {}
  void OnViewChatTextInStage(const std::string&, const Varek::Model::Chat::ChatStampMstModel&, int, Ref<SceneObject>,
                             bool) override {}
  void OnShowSiegeActionValue(int, ActionFlag, float, bool) override {}
  void OnSpRecoveryMode(bool) override {}
  void OnSpRecoveryModeGetSp(int) override {}
  void OnSpRecoveryGetSp(const std::string&, float, Ref<SceneObject>) override {}
  void OnSetSpRecoveryButton(bool) override {}
  void OnSpRecoveryUpdate(std::function<void()>) override {}
  void OnSetSpModeCloseButton(bool) override {}
};

// A real battle of the stand-in on the real stage.
class GuildStage : public PlayFixture {
 protected:
  static constexpr int guildId = 2;
  Standin::GuildMatch match;
  // The number both guilds are filled up to, the player included. Must be set before Enter; a
  // guild that is larger already isn't cut down.
  size_t guildSize = 15;
  // Has to be set before Enter too, which writes it into the player's settings on the server.
  bool isInBackRow{};
  Ref<Referee> referee;
  // Empty until Join, because it needs the room id and an open connection.
  std::optional<GvgBattleReflectorRoom> room;
  // Shared with the game and not owned by the fixture, hence the Clear in Enter.
  GvgBattleDataManager& store = GvgBattleDataManager::Instance();

  // The handlers added in Join hold this fixture. Closing the connection ends the pushes that
  // would call them.
  ~GuildStage() override { GvgBattleSocketClient::Instance()->Close(); }

  GvgBattlePlayManager& Stage() { return *referee->stage; }
  GvgStageAvatars& Avatars() { return *Stage().GetComponentInChildren<GvgStageAvatars>(); }
  Ref<Fighter> Own() { return Avatars().MyCharacter(); }

  // As far as the second after the battle's start. Everybody stands and is dressed.
  void Enter(int second) {
    OnServer([&](Player& player) {
      Standin::Admit(player.world, *Standin::FindGuild(player.world, guildId), player.account.userId);
      // Becomes 1 for the back row and 0 for the front row.
      Standin::GuildSettingsOf(player).rearguardGvgTimeType = isInBackRow;
      match = Standin::NextMatchOf(player.world, guildId);
      const auto& players = player.world.Master().All<Standin::SamplePlayerRecord>();
      // The iterator is declared once for both guilds and runs on, so no record is used twice.
      // With a size of 15, a guild of 6 takes nine players from the end of the list, and the other
      // guild begins with the tenth.
      for (auto next = players.rbegin(); const int id : {match.guildA, match.guildB})
        for (auto* guild = Standin::FindGuild(player.world, id); guild->members.size() < guildSize; ++next)
          Standin::Admit(player.world, *guild, next->userId);
    });
    Start();
    SetClock(match.startTime.AddSeconds(second));
    SceneObject& screen = Varek::BaseController::Instance()->GetObject();
    // Other roots with a canvas are switched off, so they neither cover the pictures nor take
    // touches meant for the stage.
    SceneObject::ForEachRoot([&](SceneObject& root) {
      if (root.GetComponentInChildren<Canvas>()) root.SetActive(&root == &screen);
      return true;
    });
    // The parts of the screen go, but its object stays active, since the Referee on it has to
    // receive events.
    for (auto* part : screen.Children()) part->SetActive(false);
    // Must be there before the scenes are loaded. They announce themselves through OnSendInstance,
    // and without a listener the wait for stage and display would run out.
    referee = screen.AddComponent<Referee>();
    // Emptied before GetInfo, so that what the tests find in the store comes from this battle.
    store.Clear();
    bool hasInfo = false;
    GvgBattleApi::GetInfo([&](const auto&) { hasInfo = true; });
    WaitUntil("the battle", [&] { return hasInfo; });
    SceneManager::Load("GvgBattlePlayVer2");
    SceneManager::Load("GvgBattleUIVer2");
    WaitUntil("stage and display", [&] { return referee->stage && referee->display; });
    bool isReady = false;
    const auto battle = Varek::Model::GvgBattle::GvgBattleModelRepository::FindCurrent();
    // The flag is captured by reference, which holds because the wait for it is in the same scope.
    Stage().Init(battle.BackgroundType(), battle.RecoverySiegeBackgroundType(), [&] { isReady = true; });
    WaitUntil("the scenery", [&] { return isReady; });
    Stage().ExecutePlay(UserModelRepository::GetOwn(), false, {}, false);
    referee->display->ExecutePlay(UserModelRepository::GetOwn());
    referee->display->HeaderInit();
    // The display is put into the field directly. The Referee's shownMode begins as Field, so the
    // two agree from the start.
    referee->display->StartTask(referee->display->SetBattleModeField(false, 0.1f, {}));
    Stage().SetBattleModeFieldInitializable();
    Stage().CharacterScaleUp();
    Stage().HideCharacter(Varek::Direction::Center);
    // Tests look up figures by user and compare their places, so Enter doesn't return before they
    // are set up.
    WaitUntil("all figures", [&] { return Avatars().IsFinishAvatarInit(); });
    Pass(1);
  }

  void Join() {
    ReflectorConnector::Instance().Open(Korvo::Deployment::Current().us.gvgRelay);
    const auto& client = GvgBattleSocketClient::Instance();
    client->Open("/march");
    WaitUntil("the relay", [&] { return client->IsOpen(); });
    // Comes with the answer to GetInfo; without Enter there is no room to name.
    const std::string& roomId = store.gvgBattleGeneral->roomId;
    room.emplace("gvg", roomId, client->Connection);
    room->Connection->JoinRoom(roomId, "http://game/json/gvg/join_room?room_id=" + roomId);
    WaitUntil("the room", [&] { return room->HasJoinedRoom(); });
    // Added after the room has been joined, with the stage long ready, so the Referee can act on
    // the first push it hears.
    client->OnUserAct.Add([this](const auto& act) { referee->Hear(act); });
    client->OnSystemScheduleInfo.Add([this](const auto& push) { referee->Hear(push); });
  }

  void SeeMode(GvgBattleSiegeMode mode) {
    // The old mode still stands in shownMode during a change. Asking for isChanging as well keeps
    // a wait for that old mode from passing in the middle of it.
    WaitUntil(fmt::format("mode {}", static_cast<int>(mode)),
              [&] { return referee->shownMode == mode && !referee->isChanging; });
  }
  // Goes by the renderer, not by the active object, so figures that HideCharacter has taken out of
  // view are meant to be left out.
  GvgStageAvatars::Avatars Seen() {
    return Avatars().All([](auto& one) { return one.spineAvatar->MeshRenderer()->IsEnabled(); });
  }
  void SeeAt(const Ref<Fighter>& avatar, Map map, int slot) {
    // A figure must stand on its slot almost exactly; one that is still walking there fails.
    EXPECT_LT((avatar->Position() - Avatars().PlaceOf(map, slot)).Length(), 0.01f) << avatar->GetObject().Name();
  }
  // Another scenery in place of the present one.
  void Scenery(int type) {
    // Works on a copy of the list, because destroying a part changes the children it would be
    // walking over.
    for (auto* part : std::vector(SceneObject::Find("backSpriteRoot")->Children())) part->DestroyNow();
    bool isReady = false;
    Stage().Init(type, 0, [&] { isReady = true; });
    WaitUntil("the scenery", [&] { return isReady; });
  }
  // What a finger touches where the enemy's ship is, when one is there.
  std::string TouchedAtShip() {
    // The ship's place on the stage is turned into a place on the front camera's picture, from
    // which the touch ray starts.
    const Vector3 place =
        Stage().GetTargetPositionAtFrontCamera(Stage().SiegeDamagePos()->GetTransform().StagePosition());
    // The mask lets through layer 11 alone, so figures on other layers can't stand in the ray's
    // way.
    const auto hit = HitBox::Nearest(Stage().TouchPositionRay({place.x, place.y}), 1 << 11);
    return hit ? hit->GetObject().Tag() : "";
  }
  // Nobody who is seen stands in another.
  void SeeAllApart() {
    const auto seen = Seen();
    for (const auto& one : seen)
      for (const auto& other : seen) {
        const Vector3 way = one->Position() - other->Position();
        // It is enough to be apart in one direction. A distance of 1 across and 3 up passes, as 3
        // is more than 2.5; 1 across and 2 up fails. Without the first condition each figure would
        // collide with itself.
        EXPECT_TRUE(one == other || std::abs(way.x) > 1.5f || std::abs(way.y) > 2.5f)
            << one->GetObject().Name() << " and " << other->GetObject().Name();
      }
  }

  void LookAtBackRows() {
    const auto root = SceneObject::Find("SceneCameraRoot");
    // Center comes last, so that the walk ends with the view in the middle and the back rows out
    // of sight again.
    for (const auto direction : {Varek::Direction::Right, Varek::Direction::Left, Varek::Direction::Center}) {
      Stage().HideCharacter(direction);
      // The view is moved along with the choice of row: 16 units for each step of the direction's
      // value.
      root->GetTransform().SetAnchoredPosition({static_cast<float>(direction) * 16, 0});
      if (direction == Varek::Direction::Center) return;
      Pass(0.5);
      Shot(direction == Varek::Direction::Left ? "enemies' back row" : "own back row");
      SeeAllApart();
    }
  }
};

}  // namespace

TEST_F(GuildStage, BothGuildsFightInTheFieldAtAShipAndBeforeTheirOwn) {
  Enter(35);  // both front rows still stand
  // The changes of mode in this test come from the server's pushes, which reach the Referee
  // through this connection.
  Join();
  Pass(6);
  Shot("field");
  SeeAllApart();
  LookAtBackRows();
  Varek::GvgBattleDebugApi::EnemyAllDeadDamage();
  SeeMode(GvgBattleSiegeMode::Siege);
  Pass(2);
  Shot("siege");
  SeeAllApart();
  // During the siege a finger at the ship's place must hit it; back in the field the same place
  // must no longer answer as a ship.
  EXPECT_EQ(TouchedAtShip(), "Status");
  patience = 120;
  SeeMode(GvgBattleSiegeMode::Field);
  // The field could also return without a fight, so the damage is asked for separately.
  EXPECT_TRUE(referee->hasFoughtShip);
  Pass(1);
  Shot("back in the field");
  SeeAllApart();
  EXPECT_NE(TouchedAtShip(), "Status");
  // Gives the next ship time to be possible: in the battle tests 45 seconds are passed before each
  // fall.
  Pass(50);
  Varek::GvgBattleDebugApi::OwnAllDeadDamage();
  SeeMode(GvgBattleSiegeMode::Recovery);
  Pass(1);
  Shot("recovery");
  SeeAllApart();
  SeeMode(GvgBattleSiegeMode::Field);
  Pass(1);
  Shot("revived");
  SeeAllApart();
}

TEST_F(GuildStage, AFighterOfTheBackRowStandsBesideTheFrontRowAlsoOnATallScreen) {
  SceneManager::SceneLoaded().Add([](const std::string& scene) {
    if (scene == "Login") RenderDevice::Open({.kind = RenderDevice::Current().GetKind(), .width = 750, .height = 1624});
  });
  // Set before Enter, like the handler above it, which must be there when the login scene is
  // loaded.
  isInBackRow = true;
  Enter(60);
  Join();
  Pass(4);
  Shot("field");
  SeeAllApart();
  LookAtBackRows();
  Varek::GvgBattleDebugApi::EnemyAllDeadDamage();
  SeeMode(GvgBattleSiegeMode::Siege);
  Pass(2);
  Shot("siege");
  SeeAllApart();
  // A player of the back row isn't moved into the front row for the siege but keeps a place beside
  // it.
  SeeAt(Own(), Map::NormalBack, GvgStageAvatars::LastSlot);

  const Ref<Camera> camera = Stage().GetComponentInChildren<GvgStageCamera>()->frontSpriteCamera;
  // The resting place in the siege. Shake and zooms below all have to lead back to it.
  const Vector3 leaning = camera->GetLens().position;
  Stage().ScreenCameraShakeWithTime(1);
  // Looks in the middle of the one-second shake; a camera at rest would still be at its old place.
  Pass(0.2);
  EXPECT_NE(camera->GetLens().position, leaning);
  Varek::Config::Battle::BattleConfig::GvgCameraZoom = true;
  // The second zoom starts while the first runs. It must not take the place on the way for the one
  // to return to.
  for (int i = 0; i < 2; i++) Stage().CameraZoom(Own()->Position());
  Pass(0.8);
  Shot("close-up");
  EXPECT_TRUE(Stage().ZoomCheck());
  // After 0.8 seconds the zoom is on; another 1.5 must be enough for it to end.
  Pass(1.5);
  EXPECT_FALSE(Stage().ZoomCheck());
  EXPECT_LT((camera->GetLens().position - leaning).Length(), 0.001f);

  // Somebody changes rows while the player, who looks at a back row, strikes: the view turns back to the middle.
  Transform& root = SceneObject::Find("SceneCameraRoot")->GetTransform();
  // The same shift by 16 as in LookAtBackRows.
  root.SetAnchoredPosition({16, 0});
  Stage().CameraZoom(Own()->Position());
  Pass(0.8);
  // The view is reset while the zoom is still running. The camera must not add the old shift when
  // it returns.
  root.SetAnchoredPosition({});
  Pass(1.5);
  EXPECT_LT((camera->GetLens().position - leaning).Length(), 0.001f);
}

TEST_F(GuildStage, AnActUsesOneCardAndAnArtWithoutAnEffectOfItsOwnShowsAsTheOneBefore) {
  Enter(5);
  const auto& members = store.gvgBattleGuildMember;
  // The own member is then marked as played automatically, before the act is shown.
  const int ownId = Own()->UserId;
  (*std::ranges::find(members, ownId, [](const auto& each) { return each->userId; }))->isAi = 1;
  // One act with a hit for each enemy of the front row. They share history id, user and card.
  GvgBattleUserActRes act;
  for (const auto& enemy : Avatars().All([](auto& one) { return one.isEnemy && one.isFront; }))
    act.influence.push_back(
        {.gvgHistoryId = 7, .actionUserId = ownId, .receivedUserId = enemy->UserId, .cardMstId = 3});
  Stage().StartTask(Stage().OnUserActField(act));
  Pass(0.5);
  // Card 3 must be reported once, although the act carries several hits.
  EXPECT_EQ(referee->reportedCards, std::vector{3});

  const auto influence = [&](ActionFlag flag, int value) {
    return GvgBattleArtInfluenceData{
        .receivedUserId = ownId, .actionFlag = static_cast<int>(flag), .actionValue = value};
  };
  // One art with two influences on the player, a damage and a buff.
  Stage().OnArtAct({{influence(ActionFlag::Damage, 500), influence(ActionFlag::AttackBuff, 0)}});
  Pass(2.2);
  Shot("art");
  const auto& shown = SceneObject::Find("sceneEffectRoot")->Children();
  // Both must be visible, each as a copy of the same effect.
  EXPECT_EQ(std::ranges::count(shown, "specialAttackEffect1(Clone)", &SceneObject::Name), 2);
}

// The weapon of the last act used to count on, with the motions that the new deck had brought for another.
TEST_F(GuildStage, WhoHasTakenAnotherDeckHoldsTheWeaponOfTheNextActToo) {
  Enter(5);
  const auto cardWith = [](Varek::View::Character::WeaponType type) {
    // Takes the first card that has the weapon. If there were none, at(0) would throw here and not
    // fail later in the act.
    return CardModelRepository::GetCardModel(
        CardMstModelRepository::GetWhere([&](auto& card) { return card.weaponType == static_cast<int>(type); })
            .at(0)
            ->cardMstId);
  };
  const auto book = cardWith(Varek::View::Character::WeaponType::BOK);
  const int ownId = Own()->UserId, enemyId = Avatars().First([](auto& one) { return one.isEnemy; })->UserId;
  const GvgBattleUserActRes act{{{.actionUserId = ownId,
                                  .receivedUserId = enemyId,
                                  .actionType = static_cast<int>(ActionType::Skill),
                                  .cardMstId = book->CardMstId(),
                                  .skillMstId = book->Slots().frontSkillMstModel->skillMstId,
                                  .actionFlag = static_cast<int>(ActionFlag::Damage)}}};
  // The member now carries a sword card while the act uses a book, so the figure has to change its
  // weapon for the act.
  GvgBattleGuildMemberModelRepository::FindByUserId(ownId)->cardMstId =
      cardWith(Varek::View::Character::WeaponType::SWD)->CardMstId();
  // The same act runs before and after ChangeCharacter. The second round shows whether the weapon
  // still follows the act once the figure has been changed.
  for (const char* time : {"before", "after"}) {
    Stage().StartTask(Stage().OnUserActField(act));
    Pass(0.5);
    Shot(time);
    EXPECT_EQ(Own()->skeletonAnim->Attachment("2.WeaponF"), "BOK") << time;
    // Lets the act end before the figure is changed.
    Pass(3);
    Stage().StartTask(Stage().ChangeCharacter(ownId, 3));
    Pass(3);
    EXPECT_EQ(Own()->skeletonAnim->Attachment("2.WeaponF"), "");
  }
}

TEST_F(GuildStage, AShipFliesByAndIsBackAndSinksOnce) {
  Enter(5);
  const auto ship = SceneObject::Find("gvgSiegeEnemyManager")->GetComponent<Ship>();
  const Transform& place = ship->GetObject().Child("guildship")->GetTransform();
  const Vector2 before = place.AnchoredPosition();
  EXPECT_EQ(before, ship->startPos.Get()) << "it can be shown before it is brought";
  int shown = 0, passed = 0, sunk = 0;
  // The ship passes twice for each side, first over the field and then through the sky. The field
  // calls back twice, when shown and when passed, the sky once.
  for (const bool isOwn : {true, false}) {
    ship->ActionGuildshipOpeningByField(isOwn, [&] { shown++; }, [&] { passed++; });
    Pass(2.2);
    EXPECT_TRUE(ship->IsDisplayed());
    Shot(isOwn ? "own ship" : "enemy's ship");
    WaitUntil("it has passed", [&] { return !ship->IsDisplayed(); });
    ship->ActionGuildshipOpeningBySky(isOwn, [&] { passed++; });
    WaitUntil("it has flown through the sky", [&] { return !ship->IsDisplayed(); });
    // The second side starts from here, so the ship must be back at its first place after each
    // flight.
    EXPECT_EQ(place.AnchoredPosition(), before);
  }
  // Two sides make 2 showings and 2 * 2 = 4 passings. More would mean that a callback had run
  // twice.
  EXPECT_EQ(shown, 2);
  EXPECT_EQ(passed, 4);

  ship->Activate(0, 1);
  // Not ready at the moment of the call: the ship has to arrive before it can be attacked.
  EXPECT_FALSE(ship->IsEnemyReady());
  WaitUntil("its arrival", [&] { return ship->IsEnemyReady(); });
  // The second call comes while the ship is already sinking. It must not start it again or call
  // back once more, hence the 1 below.
  for (int i = 0; i < 2; i++) ship->DestroyShip([&] { sunk++; });
  Pass(2.2);
  Shot("sinking");
  Pass(0.5);
  // Comes 2.7 seconds into the sinking, which has to run to its end all the same.
  ship->Pause();  // the battle goes on meanwhile
  Pass(4);
  EXPECT_FALSE(ship->IsDisplayed());
  EXPECT_EQ(sunk, 1);

  // Effects off and on again, as when a hunt opens and closes. Switching them on must not make an
  // effect of the sunken ship play when the next one arrives.
  for (const bool isShown : {false, true}) ship->EnableEffect(isShown);  // a hunt, before the next siege
  ship->Activate(0, 1);
  Pass(0.2);
  EXPECT_FALSE(ship->GetComponentInChildren<Engine::Effect>()->IsPlaying());
}

TEST_F(GuildStage, EveryBackgroundHasEveryMode) {
  // A small cast is enough where the scenery is looked at.
  guildSize = 5;
  Enter(5);
  bool isDone = false;
  // Starts a change and waits for its callback. The flag is shared between the calls, so it is
  // reset first; otherwise the next wait would pass at once.
  const auto change = [&](const std::string& name, auto&& begin) {
    isDone = false;
    Stage().StartTask(begin([&] { isDone = true; }));
    WaitUntil(name, [&] { return isDone; });
    Pass(1);
    Shot(name);
  };
  // Goes through the values from 0 to Voz. A background numbered beyond Voz would need a new bound
  // here.
  for (int type = 0; type <= static_cast<int>(GvgBackgroundType::Voz); type++) {
    const auto name = std::to_string(type) + " ";
    Scenery(type);
    // Shown folded first, then opened at once, without playing the opening.
    Stage().BackgroundOpenDisable(false, false);
    Pass(0.1);
    Shot(name + "folded");
    Stage().BackgroundOpenDisable(true, true);
    Stage().SetSupportGreed(Varek::SupportRate::Big);
    Pass(0.5);
    Shot(name + "field");
    // The order of the four changes matters: each starts from the mode that the one before has
    // left, and the last leads back to the field for the next background.
    change(name + "siege", [&](auto done) { return Stage().SetBattleModeSiegeFromField(done); });
    change(name + "after the siege", [&](auto done) { return Stage().SetBattleModeFieldFromSiege(done); });
    change(name + "recovery", [&](auto done) { return Stage().SetBattleModeRecoveryFromField(done, {}); });
    // The ship is looked at once, in the first scenery.
    if (type == 0) {
      Pass(5);
      Shot("own ship");
    }
    change(name + "revived", [&](auto done) { return Stage().SetBattleModeFieldFromRecovery(done); });
  }
  // Stands after the loop because no change back to the field follows it.
  change("enemy siege", [&](auto done) { return Stage().SetBattleModeEnemySiegeFromField(done); });

  // A hunt for SP doesn't stop the clouds.
  const auto cloud = SceneObject::Find("BackSceneries0")->GetComponent<SpriteRenderer>();
  Stage().OpenSpRecovery();
  Pass(1);
  Stage().CloseSpRecovery(GvgBattleSiegeMode::Field, false);
  Pass(1);
  // The hunt has been closed by now. If it had stopped the clouds, their alpha would be the same a
  // second later.
  const float alpha = cloud->Color().a;
  Pass(1);
  EXPECT_NE(cloud->Color().a, alpha);
}

TEST_F(GuildStage, AStageOfTheTournamentBreaksOnlySoOftenInARow) {
  // No figures are checked here, so the guilds aren't filled up.
  guildSize = 1;
  Enter(5);
  GvgOpeningActionCountValue counts;
  // As if the opening with the break had been shown twice in a row. The third time is still
  // allowed, the fourth isn't.
  counts.gvgOpeningSelectionFirstActionCount = 2;
  counts.gvgOpeningSelectionSecondActionCount = 1;
  Varek::StoredValueBase::SetValue(counts);
  const auto open = [&](const std::string& name) {
    Scenery(static_cast<int>(GvgBackgroundType::SelectionFirst));
    Stage().BackgroundOpenDisable(false, false);
    // Left set by an earlier opening, it would end the loop below before the first step.
    referee->hasBegun = false;
    Stage().BackgroundOpen();
    double passed = 0;
    // Measures in steps of two seconds and gives up at 60, so a result is exact to about two
    // seconds.
    for (; !referee->hasBegun && passed < 60; passed += 2) {
      Pass(2);
      Shot(fmt::format("{} {}", name, passed));
    }
    return passed;
  };
  const double withBreak = open("third time");
  Pass(0.5);
  counts = Varek::StoredValueBase::GetValue<GvgOpeningActionCountValue>();
  // The first count goes from 2 to 3 and the second falls back from 1 to 0, as its own row is
  // broken.
  EXPECT_EQ(counts.gvgOpeningSelectionFirstActionCount, 3);
  EXPECT_EQ(counts.gvgOpeningSelectionSecondActionCount, 0);
  // Without the break the opening must be more than 15 seconds shorter. If it took 40 with it, 24
  // would pass and 26 would not.
  EXPECT_LT(open("fourth time"), withBreak - 15);

  // Who leaves in the middle of it has music again.
  Varek::StoredValueBase::SetValue(GvgOpeningActionCountValue());
  Scenery(static_cast<int>(GvgBackgroundType::SelectionFirst));
  Stage().BackgroundOpen();
  patience = 60;
  const auto volume = [] { return SoundManager::Instance()->GetVolume(SoundType::Bgm); };
  WaitUntil("silence", [&] { return volume() == 0; });
  // Removes the scenery while its opening has the music silenced; the volume must not stay at 0.
  Scenery(0);
  EXPECT_GT(volume(), 0);
}

// Its opening shows the ordinary field, which bursts. The real one stands behind it, or from the start.
TEST_F(GuildStage, TheLastStageOfTheTournamentBurstsOnce) {
  guildSize = 1;
  // Well before the start, so there is time for the opening to play out.
  Enter(-100);
  for (const bool isFirst : {true, false}) {
    Scenery(static_cast<int>(GvgBackgroundType::SelectionThird));
    // The ordinary field is put in front for the first opening and must be absent the second time,
    // when it has burst already.
    EXPECT_EQ(SceneObject::Find("bookField") != nullptr, isFirst);
    Stage().BackgroundOpenDisable(false, false);
    referee->hasBegun = false;
    Stage().BackgroundOpen();
    // Ten steps of 2.5 seconds and twenty of one second give the opening at most 45 seconds.
    for (int i = 0; i < 30 && !referee->hasBegun; i++) {
      Pass(i < 10 ? 2.5 : 1);
      if (isFirst) Shot(fmt::format("opening {}", i));
    }
    EXPECT_TRUE(referee->hasBegun);
    EXPECT_FALSE(SceneObject::Find("bookField"));
    Pass(1);
    // The opening has used up time; the second round begins again 100 seconds before the start.
    SetClock(match.startTime.AddSeconds(-100));
  }
  Scenery(static_cast<int>(GvgBackgroundType::SelectionThird));
  // Opened at once, as for somebody who comes later: the ordinary field must not be left standing
  // in front.
  Stage().BackgroundOpenDisable(true, true);
  EXPECT_FALSE(SceneObject::Find("bookField"));
}

// Rows, decks and acts of others come at any time, and so does the hunt.
TEST_F(GuildStage, AChangeOfModeEndsWhateverHappensMeanwhileAndEverybodyStandsWhereItWantsThem) {
  Enter(5);
  auto& members = store.gvgBattleGuildMember;
  // Both guilds use the same ranks, so the guild is compared as well. The rank must exist, since
  // the result is dereferenced unchecked.
  const auto ofRank = [&](int rank) {
    return *std::ranges::find_if(
        members, [&](const auto& each) { return each->memberRank == rank && each->guildDataId == guildId; });
  };
  const auto swapRows = [&](int front, int back) {
    const auto one = ofRank(front), other = ofRank(back);
    // Rank and sequence are exchanged together and before the stage is told, so that it finds the
    // new order in the members.
    std::swap(one->memberRank, other->memberRank);
    std::swap(one->partySequence, other->partySequence);
    Stage().OnPlayPositionChange({GvgBattleGuildMemberModelRepository::FindByUserId(one->userId),
                                  GvgBattleGuildMemberModelRepository::FindByUserId(other->userId)},
                                 [&](const auto&) { Stage().HideCharacter(Varek::Direction::Center); });
  };
  using Change = std::function<Routine(Callback<>)>;
  // Each change with the place where the own front row must stand after it. They run in this
  // order, since each begins in the mode the one before has ended in.
  const std::pair<Map, Change> changes[] = {
      {Map::NormalFront, [&](auto done) { return Stage().SetBattleModeSiegeFromField(done); }},
      {Map::NormalFront, [&](auto done) { return Stage().SetBattleModeFieldFromSiege(done); }},
      {Map::Recovery, [&](auto done) { return Stage().SetBattleModeRecoveryFromField(done, {}); }},
      {Map::NormalFront, [&](auto done) { return Stage().SetBattleModeFieldFromRecovery(done); }}};
  // Rises with each exchange, from 6 to 13 over four changes with two each. A new member of the
  // back row thus comes forward every time, which the 15 of a guild allow.
  int back = 6;
  for (const auto& [map, change] : changes) {
    int ends = 0;
    // True for the two changes that lead back to the field. It compares addresses, which works
    // because change is a reference into the array.
    const bool isField = &change != &changes[0].second && &change != &changes[2].second;
    Stage().StartTask(change([&] { ends++; }));
    // Disturbs the change twice, 0.1 and 1.6 seconds after it began.
    for (const double wait : {0.1, 1.5}) {
      Pass(wait);
      swapRows(3, back++);
      const int enemy = Avatars().First([](auto& one) { return one.isEnemy; })->UserId;
      // Besides the exchange, an enemy and an own fighter get new figures and another one acts,
      // all while the stage is moving them.
      Stage().StartTask(Stage().ChangeCharacter(enemy, 2));
      Stage().StartTask(Stage().ChangeCharacter(ofRank(2)->userId, 3));
      Stage().StartTask(Stage().OnUserActField({{{.actionUserId = ofRank(4)->userId, .receivedUserId = enemy}}}));
      if (isField) continue;
      // The first disturbance opens the hunt and the second closes it, so it is over again before
      // the places are checked.
      if (Stage().SpModeCheck())
        Stage().CloseSpRecovery(GvgBattleSiegeMode::Field, false);
      else
        Stage().OpenSpRecovery();
    }
    WaitUntil("its end", [&] { return ends > 0; });
    // A second call of the end or a late movement would have happened by then.
    Pass(10);
    Shot("end");
    EXPECT_EQ(ends, 1);
    // Looks up by rank and not by user, because the exchanges have given ranks to other members.
    for (int rank = 1; rank <= GvgStageAvatars::frontRowSize; rank++)
      SeeAt(Avatars().ByUserId(ofRank(rank)->userId), map, rank);
    // In the field both front rows are seen, 5 + 5; in siege and recovery the own five alone.
    EXPECT_EQ(Seen().size(), isField ? 10u : 5u);
    SeeAllApart();
  }
}

}  // namespace Play
