/*
 * Turns what is reported of a guild battle into motions, effects and numbers on the stage.
 * OnSystemScheduleInfo spreads one report: acts go to a routine chosen by the siege mode, arts to
 * their own, and then the lasting signs such as shields and winds are set afresh. Records name
 * users by id, and those without a figure are passed over. Displays that take time are routines,
 * so several can be under way together. spModeCheck is set while the hunt is open and holds back
 * what would disturb it; spModeScaleDeforming lasts on until the closing move has ended.
 */
#include "engine/core/Random.h"
#include "game/data/battle/BattleTypes.h"
#include "game/manager/gvg_battle/stage/GvgBattleStage.h"
#include "game/manager/gvg_battle/ui/GvgBattleModeCheck.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/net/gvg_battle/GvgBattleCalls.h"
#include "game/net/gvg_battle/GvgBattlePushes.h"
#include "game/view/common/stage/EffectDel.h"

// What the server has pushed is played here, and what the display and the figures ask of the stage meanwhile.
namespace Varek::Manager::GvgBattle {

using namespace Stage;

namespace {

using Data::GvgBattle::GvgBattleUltimateArtStatusType;
using View::Common::EffectDelFactory;

constexpr float artDelay = 2, ultimateArtDelay = 0.5f, artValueSize = 1, ultimateArtValueSize = 1.5f;
constexpr float effectLifeTime = 3, appearSize = 0.8f, appearTime = 0.5f, appearDelay = 0.2f;
constexpr float huntCoolTime = 3, shipHitSpread = 0.5f;

// The hunt lies in front of the stage, and shrinks into its depth as it opens.
constexpr float openHuntScale = 0.5f, openHuntDepth = -36, closedHuntDepth = -5, huntMoveTime = 0.5f;

// How far a guild is behind shows by the enemy's share of all points; the times are seconds before the end.
constexpr float farBehind = 0.655f, behind = 0.575f, ahead = 0.425f, farAhead = 0.345f;
constexpr double inferiorityTime = 1110, closeCombatTime = 300;

// None: an art of this kind shows as the one before it.
std::optional<size_t> SpecialAttackEffectOf(ActionFlag flag, int value) {
  if (flag == ActionFlag::Damage) return 1;
  if (flag == ActionFlag::Recovery) return 5;
  // Takes every flag from AttackBuff to MagicDefenceBuff as a buff, so it depends on the order of
  // the enumerators.
  if (flag < ActionFlag::AttackBuff || flag > ActionFlag::MagicDefenceBuff || value == 0) return {};
  // The sign tells a gain from a loss: a buff of 20 takes effect 3 and one of -20 takes effect 4.
  return value > 0 ? 3 : 4;
}

}  // namespace

void GvgBattlePlayManager::OnSystemScheduleInfo(const GvgBattleSystemScheduleInfoRes& res, GvgBattleSiegeMode siegeMode,
                                                SupportRate rate) {
  CharacterPositionCheck(siegeMode);
  if (res.systemAiAct && !res.systemAiAct->influence.empty()) {
    if (siegeMode == GvgBattleSiegeMode::Recovery) StartTask(OnUserActRecovery(*res.systemAiAct));
    if (siegeMode == GvgBattleSiegeMode::Siege) StartTask(OnUserActSiege(*res.systemAiAct, rate));
    if (siegeMode == GvgBattleSiegeMode::Field) StartTask(OnUserActField(*res.systemAiAct));
  }
  // Ordinary arts show in the field alone, ultimate arts in any mode.
  if (res.artHistory && siegeMode == GvgBattleSiegeMode::Field) OnArtAct(*res.artHistory);
  if (res.ultimateArtHistory) StartTask(OnUltimateArtAct(*res.ultimateArtHistory));
  if (res.gvgSituationHistory && res.gvgSituationHistory->ultimateArt)
    ShowUltimateBuff(*res.gvgSituationHistory->ultimateArt, siegeMode);
  CounterShieldEffectSetup(siegeMode);
  SetInferiorityAndCloseCombatEffect(siegeMode);
}

// A buff that is over, or any buff in recovery mode, is switched off on all figures. While ours
// lasts, own figures show it and the others don't. While the enemy's lasts, enemy figures show it
// except in a siege, and own figures are left as they are. With another status nothing changes
// outside recovery mode.
void GvgBattlePlayManager::ShowUltimateBuff(const Data::GvgBattle::GvgBattleUltimateArtValue& art,
                                            GvgBattleSiegeMode siegeMode) {
  const bool isInTime = art.Status() == GvgBattleUltimateArtStatusType::InTime;
  const bool isOver = art.Status() == GvgBattleUltimateArtStatusType::OutTime;
  const bool isOurs = art.winGuildDataId == ownGuildId;
  for (const Avatar& avatar : avatars->All()) {
    if (isOver || siegeMode == GvgBattleSiegeMode::Recovery) {
      avatar->UltimateBuffVisible(false, art.status);
    } else if (isInTime && isOurs) {
      avatar->UltimateBuffVisible(avatar->isOwn, art.status);
    } else if (isInTime && avatar->isEnemy) {
      avatar->UltimateBuffVisible(siegeMode != GvgBattleSiegeMode::Siege, art.status);
    }
  }
}

// --- Actions

GvgBattlePlayManager::Avatar GvgBattlePlayManager::ActorOf(const Influence& record) const {
  // Null is an ordinary result, as a user may have no figure here. Callers test for it before they
  // show the record.
  const Avatar avatar = avatars->ByUserId(record.actionUserId);
  if (!avatar) Log::Debug("influence正しいんか？　actionUserIdはこれでええの？ {}", record.actionUserId);
  return avatar;
}

GvgBattlePlayManager::Avatar GvgBattlePlayManager::ReceiverOf(const Influence& record) const {
  const Avatar avatar = avatars->ByUserId(record.receivedUserId);
  if (!avatar) Log::Debug("influence正しいんか？　receivedUserIdはこれでええの？ {}", record.receivedUserId);
  return avatar;
}

// The act is taken by value because the routine lives on over several frames, by which time the
// caller's may be gone. callbackUi runs after the last record, and not at all if there was nothing
// to show.
Routine GvgBattlePlayManager::OnUserActField(GvgBattleUserActRes data, Callback<> callbackUi) {
  if (data.influence.empty() || !effectViewCheck) co_return;
  int reportedId = -1;  // the card of an act counts once, however many it reaches
  for (int i = 0; i < std::ssize(data.influence); i++) {
    const Influence& record = data.influence[static_cast<size_t>(i)];
    Direction direction{};
    CurrentScreen::Send<IGvgBattleUiEventHandler>([&](auto& screen) { direction = screen.OnGetScreenDirection(); });
    ShowFieldRecord(data, i, direction);
    const auto actor = Members::FindByUserId(record.actionUserId);
    // Three records with the history ids 7, 7 and 8 give two reports. The exchange comes last, so
    // records of other users or of players acting by hand don't touch reportedId. Records of one
    // act have to stand together for this.
    if (actor && actor.IsOwn() && actor.IsAi() && std::exchange(reportedId, record.gvgHistoryId) != record.gvgHistoryId)
      TellScreen(&IGvgBattleUiEventHandler::OnReportSelfUsedCardMstId, record.cardMstId);
    // One record in each frame, which spreads the work of an act that reaches many.
    co_await NextFrame();
  }
  if (callbackUi) callbackUi();
}

void GvgBattlePlayManager::ShowFieldRecord(const GvgBattleUserActRes& data, int index, Direction direction) {
  const Influence& record = data.influence[static_cast<size_t>(index)];
  const Avatar actor = ActorOf(record);
  if (!actor) return;
  const auto act = [&] { actor->ActionCheck(data, index, avatars->All(), direction); };
  // There is no default, so that the compiler can point out an enumerator that was forgotten. A
  // number outside the enumeration falls through to the warning below.
  switch (record.ActionFlag()) {
    case ActionFlag::Damage:
    case ActionFlag::AttackBuff:
    case ActionFlag::DefenceBuff:
    case ActionFlag::MagicAttackBuff:
    case ActionFlag::MagicDefenceBuff:
    case ActionFlag::Miss: return act();
    case ActionFlag::Recovery: {
      // Healing shows on the one who receives it, so without that figure nothing is shown, not
      // even the healer's skill. The healer itself moves for a skill only.
      const Avatar receiver = ReceiverOf(record);
      if (!receiver) return;
      if (record.ActionType() == ActionType::Skill) act();
      return receiver->ActionRecovery(actor->isMyCharacter);
    }
    case ActionFlag::AllBuff:
    case ActionFlag::SpRecovery:
    case ActionFlag::Revival:
    case ActionFlag::FourConsecutiveHits:
    case ActionFlag::None: return;  // the stage has no picture of these
  }
  Log::Warning("The stage doesn't know an action's flag {}", record.actionFlag);
}

Routine GvgBattlePlayManager::OnUserActSiege(GvgBattleUserActRes data, SupportRate rate, Callback<> callbackUi) {
  if (data.influence.empty() || !effectViewCheck) co_return;
  for (const Influence& record : data.influence) {
    const auto actor = Members::FindByUserId(record.actionUserId);
    // Skipped before the wait below, so a record that isn't shown costs no frame.
    if (!actor || !actor.IsLhs()) continue;
    ShowSiegeRecord(record, rate);
    co_await NextFrame();
  }
  if (callbackUi) callbackUi();
}

void GvgBattlePlayManager::ShowSiegeRecord(const Influence& record, SupportRate rate) {
  const Avatar actor = ActorOf(record);
  if (!actor) return;
  // Whoever acts on themselves in a siege is healing, not attacking the ship.
  if (record.actionUserId == record.receivedUserId) return actor->ActionRecovery(actor->isMyCharacter);
  // A kill whose receiver isn't a known member is the ship's, and the screen is told the result of
  // the siege.
  if (record.killed > 0 && !Members::FindByUserId(record.receivedUserId))
    TellScreen(&IGvgBattlePlayEventHandler::SiegeShipResult, true);
  const GuildShip ship = GetGvgSiegeEnemyManagerBySiegeMode();
  // Moves each hit by up to 0.5 either way in x and y, so that attacks don't all land on the same
  // spot.
  const Vector3 spread{Random::Range(-shipHitSpread, shipHitSpread), Random::Range(-shipHitSpread, shipHitSpread)};
  // Alone, so that each attacker shows its own damage.
  actor->ActionCheckSiege(PlaceOf(ship->AttackerPos()) + spread, {{record}}, OwnMode() == GvgBattleSiegeMode::Recovery,
                          ship->SupportAttackPosArray(), rate);
}

Routine GvgBattlePlayManager::OnUserActRecovery(GvgBattleUserActRes data, Callback<> callbackUi) {
  // In recovery mode the stage shows no act; the display is still told, on the same conditions as
  // in the other modes.
  if (!data.influence.empty() && effectViewCheck && callbackUi) callbackUi();
  co_return;
}

// --- Arts

void GvgBattlePlayManager::OnArtAct(const Data::GvgBattle::GvgBattleStartArtData& data) {
  // The hunt is checked when the report comes in, not again after the delay in SummonStartAffect.
  if (!data.artInfluence.empty() && !spModeCheck) StartTask(SummonStartAffect(data.artInfluence));
}

Routine GvgBattlePlayManager::SummonStartAffect(std::vector<Data::GvgBattle::GvgBattleArtInfluenceData> artData) {
  co_await Seconds(artDelay);
  // Carried from one target to the next. After a damage record with effect 1, a buff of value 0
  // also shows effect 1; if it came first, it would show effect 0.
  size_t effectNum = 0;
  for (const auto& influence : artData) {
    Log::Warning("Ultimate Art target = {}, {}//{}", influence.receivedUserId, influence.actionFlag,
                 influence.actionValue);
    const Avatar target = avatars->ByUserId(influence.receivedUserId);
    // Targets without a figure or no longer alive are passed over whole, so they don't change the
    // effect or the flag for the next one either.
    if (!target || !target->isAlive) continue;
    const ActionFlag flag = influence.ActionFlag();
    effectNum = SpecialAttackEffectOf(flag, influence.actionValue).value_or(effectNum);
    // flagCheck outlives the call. A flag outside this range has its number shown under the last
    // one that was inside.
    if (flag >= ActionFlag::Damage && flag <= ActionFlag::MagicDefenceBuff) flagCheck = flag;

    const auto& effects = gvgBattleResourceData->SpecialAttackEffect();
    // A number beyond the list hands on null, and the result is tested before it is placed.
    if (const auto effect = AddEffect(effectNum < effects.size() ? effects[effectNum] : nullptr))
      StageScenery::Present(*effect, {.place = PlaceOf(target->buffPos2), .trigger = 1, .lifeTime = effectLifeTime});
    // The motion is given 0 here, as the number itself is shown through the screen just below.
    if (flag == ActionFlag::Damage) target->DamagedMotion(target, 0);
    TellScreen(&IGvgBattlePlayEventHandler::OnShowActionValue, target->UserId, influence.actionValue, flagCheck,
               artValueSize, true, false);
  }
}

Routine GvgBattlePlayManager::OnUltimateArtAct(Data::GvgBattle::GvgBattleStartUltimateArtData data) {
  if (data.ultimateArtInfluence.empty()) co_return;
  co_await Seconds(ultimateArtDelay);
  for (const auto& influence : data.ultimateArtInfluence) {
    Log::Debug("神魔の攻撃！！！ --> target userid : {}, Damage : {}", influence.receivedUserId, influence.actionValue);
    const Avatar target = avatars->ByUserId(influence.receivedUserId);
    // An ultimate art shows on the front row alone, whereas an ordinary one asks whether the
    // target is alive.
    if (!target || !target->isFront) continue;
    target->DamagedMotion(target, influence.actionValue);
    TellScreen(&IGvgBattlePlayEventHandler::OnShowActionValue, target->UserId, influence.actionValue,
               influence.ActionFlag(), ultimateArtValueSize, true, false);
  }
}

void GvgBattlePlayManager::PlayArtVoice() {
  if (const Avatar own = avatars->MyCharacter()) own->PlayArtVoice();
}

// --- What shows how the guilds are doing

void GvgBattlePlayManager::CounterShieldEffectSetup(GvgBattleSiegeMode siegeMode) {
  // Shields are left as they are during the hunt. CloseSpRecovery calls this again to catch up.
  if (spModeCheck) return;
  for (const int guildId : {ownGuildId, enemyGuildId}) {
    const auto guild = GvgBattleGuildModelRepository::FindByGuildDataId(guildId);
    // An unknown guild or any mode but the field gives false, which takes down shields that are
    // still showing.
    const bool isCounter = guild && guild.IsCounterFlag() && siegeMode == GvgBattleSiegeMode::Field;
    for (const Avatar& avatar : avatars->All())
      if (avatar->myMemberRecordGuildId == guildId) avatar->CounterShieldEffectView(isCounter && avatar->isFront);
  }
}

void GvgBattlePlayManager::SetInferiorityAndCloseCombatEffect(GvgBattleSiegeMode siegeMode) {
  const auto battle = GvgBattleModelRepository::FindCurrent();
  const auto own = GvgBattleGuildModelRepository::FindOwn(), enemy = GvgBattleGuildModelRepository::FindEnemy();
  // The guard also covers ShowInferiority and StopInferiority, which use the background without
  // testing it.
  if (!battle || !own || !enemy || !background) return;
  const double remaining = std::max(0.0, (battle.TimeLimit() - battle.Time()).TotalSeconds());
  // With 1110 seconds or more to go no side is marked yet. Live play has nothing to clear at that
  // point and leaves here.
  if (remaining >= inferiorityTime) {
    if (!IsSpectate) return;
    StopInferiority();  // a replay may have gone back to the beginning
    return background->StopCloseCombatWind();
  }
  const auto points = static_cast<float>(own->point) + static_cast<float>(enemy->point);
  // Without any points the share is 0.5, which counts as even. With 300 own points and 700 of the
  // enemy's it is 0.7: the own guild is far behind.
  const float enemyShare = points > 0 ? static_cast<float>(enemy->point) / points : 0.5f;
  const bool isField = siegeMode == GvgBattleSiegeMode::Field;
  ShowInferiority(enemyShare, isField);
  if (remaining < closeCombatTime) {
    // This is the very range in which ShowInferiority has just stopped its own wind, so in the
    // field the two winds don't blow together.
    if (isField && enemyShare > ahead && enemyShare < behind)
      background->PlayCloseCombatWind();
    else
      background->StopCloseCombatWind();
  } else if (IsSpectate) {
    // A replay may have jumped back out of the last 300 seconds with the wind still blowing.
    background->StopCloseCombatWind();
  }
}

void GvgBattlePlayManager::ShowInferiority(float enemyShare, bool isField) {
  if (!isField || (enemyShare > ahead && enemyShare < behind)) return StopInferiority();
  // Even shares have returned above, so whatever isn't at least 0.575 is at most 0.425 and the
  // enemy is the one behind.
  const bool isOwnInferior = enemyShare >= behind;
  background->PlayInferiorityWind(isOwnInferior);
  for (const Avatar& avatar : avatars->All()) {
    // The noise goes to the side that is behind. At a share of 0.4 the enemy's figures get it and
    // the own ones lose it; the blood stays off, as that needs 0.345 or less.
    if (avatar->isOwn == isOwnInferior)
      avatar->spineAvatar->PlayLineNoise();
    else
      avatar->spineAvatar->StopLineNoise();
  }
  if (enemyShare <= farAhead || enemyShare >= farBehind)
    background->PlayInferiorityBlood(isOwnInferior);
  else
    background->StopInferiorityBlood();
}

void GvgBattlePlayManager::StopInferiority() {
  background->StopInferiorityWind();
  background->StopInferiorityBlood();
  for (const Avatar& avatar : avatars->All()) avatar->spineAvatar->StopLineNoise();
}

// --- Another deck

Ref<SceneObject> GvgBattlePlayManager::AddAppearEffect(const Avatar& avatar) const {
  // Outside the field the effect is seen for own figures in the front row alone.
  const bool isSeen = OwnMode() == GvgBattleSiegeMode::Field || (avatar->isOwn && avatar->isFront);
  const auto effect = GvgBattleModeCheck::Instantiate(
      *gvgBattleResourceData->joinMemberAppearEffect, *sceneEffectRoot,
      {.localPosition = avatar->Position(), .localScale = appearSize, .isMirrored = true}, true, false, isSeen);
  if (!effect) return {};
  Sorting::Put(*effect, Layer::FrontSprite);
  // The effect removes itself after 3 seconds, so neither caller has to destroy it.
  EffectDelFactory::AddEffectDelComponent(effect, true, effectLifeTime);
  return effect;
}

Routine GvgBattlePlayManager::Appear(Avatar avatar, Ref<SceneObject> effect) {
  // Without an effect the figure still plays its motion.
  if (effect)
    if (const auto player = effect->GetComponent<Effect>()) player->Trigger(1);
  avatar->animator->SetBool("Appear", true);
  co_await Seconds(appearTime);
  avatar->animator->SetBool("Appear", false);
}

Routine GvgBattlePlayManager::ChangeCharacter(int userId, int afterCharacterMstId) {
  while (!avatars->IsFinishAvatarInit()) co_await NextFrame();
  // Looked up after the wait, because the figures may not be there before it is over.
  const Avatar avatar = avatars->ByUserId(userId);
  const auto member = Members::FindByUserId(userId);
  if (!avatar || !member) co_return;
  const auto effect = AddAppearEffect(avatar);
  avatar->ResetInfomation(member);
  // Shared with the callback, which may come frames later; the loop below waits for it, so that
  // the figure doesn't appear before it is ready.
  const auto isDone = std::make_shared<bool>();
  const auto card = CardModelRepository::GetCardModel(member->cardMstId);
  avatar->spineAvatar->ReInitialize(CharacterModelRepository::GetByCharacterMstId(afterCharacterMstId), card, [=] {
    *isDone = true;
    avatar->weaponType = card->WeaponType();
  });
  avatar->spineAvatar->MecanimEvents()->characterUseType = View::Character::SpineMecanimEvents::GameType::Gvg;
  while (!*isDone) co_await NextFrame();
  co_await Appear(avatar, effect);
}

Routine GvgBattlePlayManager::NotChangeCharacterEffectOnly(int userId) {
  const Avatar avatar = avatars->ByUserId(userId);
  if (!avatar) co_return;
  const auto effect = AddAppearEffect(avatar);
  // Nothing is loaded here, so a fixed pause of 0.2 seconds stands where ChangeCharacter waits for
  // the new figure.
  co_await Seconds(appearDelay);
  co_await Appear(avatar, effect);
}

// OpenSpRecovery raises spModeScaleDeforming and the end of the closing move lowers it, so a
// change asked for during the hunt waits until it has closed.
Routine GvgBattlePlayManager::SpRecoveryChangeCharacter(int userId, int afterCharacterMstId) {
  const auto member = Members::FindByUserId(userId);
  if (!member) co_return;
  while (spModeScaleDeforming) co_await NextFrame();
  CurrentScreen::Run(spRecoveryMode->ChangeCharacter(CharacterModelRepository::GetByCharacterMstId(afterCharacterMstId),
                                                     CardModelRepository::GetCardModel(member->cardMstId)));
}

void GvgBattlePlayManager::OnUserActSetWeapon(const Model::Card::CardModel& cardModel, int userId) {
  // The figure gets a copy of its own, as the card is only lent for this call.
  if (const Avatar avatar = avatars->ByUserId(userId))
    avatar->spineAvatar->SkillUseSetWeapon(MakePtr<Model::Card::CardModel>(cardModel));
}

void GvgBattlePlayManager::OnUserActChangeSpModeCharacter(const Model::Card::CardModel& cardModel) {
  if (const auto figure = spRecoveryMode->CreatedSpineAvatar())
    figure->SkillUseSetWeapon(MakePtr<Model::Card::CardModel>(cardModel));
}

// --- Targets

void GvgBattlePlayManager::ChangeOwnTarget(int memberRank, bool isOwn) {
  for (const Avatar& avatar : avatars->All()) {
    // One side's markers are hidden together before the new one is shown, so no more than one of
    // them remains. If nobody stands at that rank, none does.
    if (avatar->isOwn != isOwn) continue;
    avatar->TargetMarkerHide(true);
    // Selection is dropped for the enemy's figures only; on the own side just the markers change.
    if (!isOwn && avatar->standPositionNumber != memberRank) avatar->isSelected = false;
  }
  const Avatar target =
      avatars->First([&](auto& one) { return one.isOwn == isOwn && one.standPositionNumber == memberRank; });
  if (target) target->UserTargetMarkerShow();
}

void GvgBattlePlayManager::CharacterTargetMarkClear() {
  for (const Avatar& avatar : avatars->All()) avatar->EraseLink();
}

void GvgBattlePlayManager::SetShowTargetInReplay(bool isOnOwnTargetLine, bool isOnEnemyTargetLine) {
  for (const Avatar& avatar : avatars->All()) {
    avatar->SetIsOnOwnTargetLine(isOnOwnTargetLine);
    avatar->SetIsOnEnemyTargetLine(isOnEnemyTargetLine);
  }
}

// --- Single events

void GvgBattlePlayManager::CharacterDie(int userId) {
  if (const Avatar avatar = avatars->ByUserId(userId)) avatar->GvgCharacterDie(false, sceneEffectRoot);
}

void GvgBattlePlayManager::ViewCharacterCoolTimeGauge() {
  if (const Avatar own = avatars->MyCharacter()) own->coolTimer->SetTimeGauge(actionDelayTime);
  // Sent even when the player has no figure on the stage.
  TellScreen(&IGvgBattleUiEventHandler::OnSetSpRecoveryButtonCoolTime, huntCoolTime);
}

void GvgBattlePlayManager::SkillNameView(int rare, const std::string& skillName) {
  TellScreen(&IGvgBattlePlayEventHandler::OnSkillNameView, rare, skillName);
}

void GvgBattlePlayManager::ShowSiegeDamage(int attackDamage, bool isMyCharacter) {
  TellScreen(&IGvgBattlePlayEventHandler::OnShowSiegeDamage, attackDamage, isMyCharacter);
}

void GvgBattlePlayManager::SiegeDamage() { StartTask(gvgSiegeEnemyManager->Damaged()); }

void GvgBattlePlayManager::SiegeDestroy(Callback<> createEffect) {
  // The ship keeps this until it has gone down, seconds after the call. If the hunt is open by
  // then, sound, blur and createEffect are all left out.
  gvgSiegeEnemyManager->DestroyShip(Guarded(this, [this, createEffect = std::move(createEffect)] {
    if (spModeCheck) return;
    PlaySe(&ICharacterSoundConfig::SeGvgDestroyEnemyGuildShip);
    cameraRoot->cameraGroup->Blur();
    if (createEffect) createEffect();
  }));
}

void GvgBattlePlayManager::StopSeGvgMoveGuildShipWind() {
  if (background) background->StopSeGvgMoveGuildShipWind();
}

void GvgBattlePlayManager::ViewChatTextInStage(int userID, const std::string& val,
                                               const Model::Chat::ChatStampMstModel& stampModel, int type) {
  const Avatar avatar = avatars->ByUserId(userID);
  if (!avatar) return;
  CurrentScreen::Send<IGvgBattlePlayEventHandler>(
      [&](auto& screen) { screen.OnViewChatTextInStage(val, stampModel, type, avatar->chatPos, avatar->isFront); });
}

// --- The hunt for SP

bool GvgBattlePlayManager::SpModeCheck() const { return spModeCheck; }

void GvgBattlePlayManager::OpenSpRecovery() {
  if (!avatars->MyCharacter()) {
    // Nobody would hunt. The display closes again when it has opened.
    Invoke("hunt", 0, [] { TellScreen(&IGvgBattlePlayEventHandler::OnSpRecoveryMode, false); });
    return;
  }
  // Two flags, as they end at different times: spModeCheck when closing begins,
  // spModeScaleDeforming when the closing move has arrived.
  spModeCheck = spModeScaleDeforming = true;
  PlaceFrontCamera(huntMoveTime);
  avatars->effectManager->EffectAllClear();
  for (const Avatar& avatar : avatars->All()) avatar->ShowHideGroupSpLayer(false);
  // The ship remembers its damage effect meanwhile and plays it again when CloseSpRecovery enables
  // it.
  gvgSiegeEnemyManager->EnableEffect(false);
  spRecoveryMode->OpenSpRecovery();
  // The back is hidden after the move, once the hunt is in front of it. Closing shows it again
  // before its move, for the same reason.
  MoveHunt(openHuntScale, openHuntDepth, [this] { backSpriteRoot->SetActive(false); });
}

void GvgBattlePlayManager::CloseSpRecovery(GvgBattleSiegeMode siegeMode, bool isEnd) {
  // Closing a hunt that isn't open does nothing, so a second call is harmless.
  if (!std::exchange(spModeCheck, false)) return;
  PlaceFrontCamera(huntMoveTime);
  backSpriteRoot->SetActive(true);
  for (const Avatar& avatar : avatars->All()) avatar->ShowHideGroupSpLayer(true);
  gvgSiegeEnemyManager->EnableEffect(true);
  if (siegeMode == GvgBattleSiegeMode::Recovery) gvgRivivalShip->DisplayGuildShip(true);
  // Has to come after spModeCheck is cleared above, or it would return at once and the shields
  // would keep their state from before the hunt.
  CounterShieldEffectSetup(siegeMode);
  spRecoveryMode->CloseSpRecovery(isEnd);
  if (background) background->SetFlag();
  MoveHunt(1, closedHuntDepth, [this] { spModeScaleDeforming = false; });
}

void GvgBattlePlayManager::MoveHunt(float scale, float depth, Callback<> arrived) {
  // Closing may come while the hunt is still opening. If the earlier move ran on, its end would
  // hide the back that closing has just shown.
  for (const Tween& earlier : huntMove) earlier.Kill();
  huntMove = {Tween::Scale(spModeContainerRoot, scale, huntMoveTime),
              Tween::MoveOnStage(spModeContainerRoot, {0, 0, depth}, huntMoveTime).OnComplete(std::move(arrived))};
  for (Tween& move : huntMove) move.SetEase(Ease::InQuad);
}

void GvgBattlePlayManager::AddSpValue(int val) { spRecoveryMode->AddSpValue(val); }
void GvgBattlePlayManager::TakeBackSpReport(int reported) { spRecoveryMode->TakeBackReport(reported); }

void GvgBattlePlayManager::OnGetSpRecoveryWaveInfo(const Net::Http::GvgBattle::GvgBattleGetSpRecoveryWaveInfoRes& res) {
  spRecoveryMode->updateWaveData(res.gvgSpRecoveryWaveData);
}

// --- The end, and the crowd

void GvgBattlePlayManager::ResultMotion(EndType endType) {
  isEndBattle = true;
  // The state is set for this end too, but nobody cheers or mourns.
  if (endType == EndType::Judge) return;
  for (const Avatar& avatar : avatars->All()) {
    // On a win the others get the bad motion and the own figures go on to the winning one. Any end
    // type left besides Win counts as lost for the own side, and the two change places.
    if (avatar->isOwn != (endType == EndType::Win)) {
      avatar->BadMotion();
      continue;
    }
    // The weapon is put away before the winning motion starts.
    avatar->DisappearWeapon();
    avatar->WinningMotion(avatar->isMyCharacter, Config::Battle::StoryDisplayType::None);
  }
}

bool GvgBattlePlayManager::IsEndBattle() const { return isEndBattle; }

void GvgBattlePlayManager::BadStateMotion() {
  // Both sides alike, unlike in ResultMotion.
  for (const Avatar& avatar : avatars->All()) avatar->BadMotion();
}

void GvgBattlePlayManager::SetSupportGreed(SupportRate rate) {
  // The rate isn't kept here, so without a background it is simply dropped.
  if (background) background->SetSupportGreed(rate);
}

void GvgBattlePlayManager::DisplayBackAttackSupportGreed(bool enable) {
  if (background) background->DisplayBackAttackSupport(enable);
}

}  // namespace Varek::Manager::GvgBattle
