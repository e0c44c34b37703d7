/*
 * Puts labels over the battle: values of hits, buffs, misses, names, messages and chat bubbles. A
 * method picks a template from uiResourceManager, shows a copy of it and fills that in. Values and
 * the names of joining members get their target's position through Init, while join marks and chat
 * bubbles are moved frame by frame by FollowTarget. questType selects other templates and motions
 * for Pelq.
 */
#include "game/manager/quest_battle/ui/QuestBattleLabels.h"

#include "engine/motion/Tween.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/config/battle/BattleConfig.h"
#include "game/util/PlayerText.h"
#include "game/view/common/battle/BattleCardLooks.h"

namespace Varek::Manager::QuestBattle {

using Config::Battle::BattleConfig;
using View::Common::BattleBuffView;
using View::Common::Battle::SkillNameFrameOf;

namespace {
constexpr float showDamageDuration = 0.4f, showDamageDelay = 0.6f, showBuffDuration = 0.3f, showBuffDelay = 1;
constexpr float WeakScale = 1.3f, JoinNameTime = 3;
// The four numbers of a hit are there at the same time. With five places they keep apart for up to four targets.
constexpr std::array<Vector3, 5> FourHitsScatter{{{-0.6f, 0.5f}, {0.5f, 0.1f}, {-0.4f, -0.4f}, {0.7f, 0.8f}, {0, 1}}};
}  // namespace

// An empty result means that the action has no label, and ShowActionValue then stops. Buffs are
// tested first, and validness matters for damage alone.
Ref<QuestBattleLabels::Value> QuestBattleLabels::TemplateFor(ActionFlag actionflag, Validness validness,
                                                             bool isMine) const {
  const auto& all = *uiResourceManager;
  if (BattleConfig::IsActionFlagBuff(actionflag)) return isMine ? all.buffAndDebuffMyCharacter : all.buffAndDebuff;
  if (actionflag == ActionFlag::Miss) return all.ActionValueViewMyCharacterMiss;
  if (actionflag == ActionFlag::Recovery) return isMine ? all.ActionValueViewMyCharacterHeal : all.ActionValueViewHeal;
  if (actionflag != ActionFlag::Damage && actionflag != ActionFlag::FourConsecutiveHits) return {};
  switch (validness) {
    case Validness::Normal: return isMine ? all.ActionValueViewMyCharacterNormal : all.ActionValueViewNormal;
    case Validness::Weak: return isMine ? all.ActionValueViewMyCharacterWeak : all.ActionValueViewWeak;
    case Validness::Resist: return isMine ? all.ActionValueViewMyCharacterResist : all.ActionValueViewResist;
  }
  return {};
}

void QuestBattleLabels::ShowActionValue(int damage, ActionFlag actionflag, Validness validness,
                                        AttackMeansType attackMeansType, float typeSize, Vector3 targetPos,
                                        ToScreen getPos, bool isOwns, bool isMainCharacter) {
  // An own-side character that isn't the main one gets the ordinary templates, while Init is still
  // told the side.
  const bool isMine = isOwns && isMainCharacter;
  const auto original = TemplateFor(actionflag, validness, isMine);
  if (!original) return;
  const bool isFourHits = actionflag == ActionFlag::FourConsecutiveHits;
  // Weakness enlarges damage only; a recovery keeps its size whatever its validness.
  if ((isFourHits || actionflag == ActionFlag::Damage) && validness == Validness::Weak) typeSize *= WeakScale;
  // Each number of a fourfold hit shows a quarter, rounded up: a damage of 10 appears as 3.
  const int value = isFourHits ? static_cast<int>(std::ceil(damage * 0.25)) : damage;
  // The counter runs on between targets. If four are hit in turn, the first gets counts 0, 4, 8
  // and 12, which modulo 5 are the places 0, 4, 3 and 2. With five targets it would get the same
  // place each time.
  if (isFourHits) targetPos += FourHitsScatter.at(fourHitsShown++ % FourHitsScatter.size());

  const auto label = Show(original);
  label->ActionValueRectTransform().SetScale({typeSize, typeSize});
  label->Init(isOwns, targetPos, std::move(getPos), std::to_string(value), validness, attackMeansType, questType);
  if (const auto animator = label->GetComponent<Animator>()) animator->SetBool("Pelq", questType == QuestType::Pelq);
  // The order matters: buffs and misses must leave before the Pelq case, which would move them
  // like numbers.
  if (const auto buff = label->GetComponent<BattleBuffView>()) return BuffSpriteMove(*buff, actionflag, value, isMine);
  if (actionflag == ActionFlag::Miss) return MissSpriteMove(*label);
  if (questType == QuestType::Pelq) return ActionValueMove(*label, 1, std::nullopt);
  const float factor = isMine ? BattleConfig::MyCharacterDamageTextTimeFactor : 1;
  ActionValueMove(*label, factor, isPunchSlowed ? factor : 1);
}

void QuestBattleLabels::BuffSpriteMove(BattleBuffView& label, ActionFlag type, int value, bool isMyCharacter) const {
  SetBuffSprite(label, type, value);
  // In Pelq the picture waits 0.6 seconds and fades out over 0.4, whoever it belongs to. Elsewhere
  // the factor scales delay and duration alike.
  if (questType == QuestType::Pelq)
    return RemoveAfter(Tween::Fade(label.BuffImage(), 0, showDamageDuration).SetDelay(showDamageDelay), label);
  const float factor = isMyCharacter ? BattleConfig::MyCharacterDamageTextTimeFactor : 1;
  RemoveAfter(Tween::Fade(label.BuffImage(), 1, showBuffDuration * factor).SetDelay(showBuffDelay * factor), label);
}

// The parameters are values because the routine runs on after its caller has returned. It ends
// when label or target is gone, and doesn't remove the label itself.
Routine QuestBattleLabels::FollowTarget(Ref<SceneObject> label, Ref<SceneObject> target, ToScreen getPos) {
  while (label && target) {
    label->GetTransform().SetWorldPosition(getPos(target->GetTransform().StagePosition()));
    co_await EndOfFrame();  // when the stage has moved
  }
}

void QuestBattleLabels::ViewJoinMemberCheck(Ref<SceneObject> target, ToScreen getPos) {
  StartTask(FollowTarget(&Show(uiResourceManager->joinMemberPlayer)->GetObject(), target, std::move(getPos)));
}

void QuestBattleLabels::ViewJoinMemberName(Ref<SceneObject> target, const std::string& name, ToScreen getPos) {
  const auto label = Show(uiResourceManager->joinMemberUserName);
  // The target's position is read once, here, and the label is removed after 3 seconds whether or
  // not the target is still there.
  label->Init(true, target->GetTransform().StagePosition(), std::move(getPos),
              WithoutEffect(name) + LocalizationManager::LocalizeScript("の参加"), Validness::Normal,
              AttackMeansType::None, QuestType::Quest);
  RemoveAfter(Tween::Delay(JoinNameTime), *label);
}

void QuestBattleLabels::ShowMessageText(const std::string& text) {
  Show(uiResourceManager->continueResultText)->Message()->SetText(text);
}

void QuestBattleLabels::SkillNameView(bool isOwn, int rarity, const std::string& skillName) {
  // Only the other side's skill in Pelq has a popup of its own. In the common one, rarity picks
  // the frame for an own skill, and the other side gets frame 0.
  if (questType != QuestType::Pelq || isOwn) return ShowSkillName(skillName, isOwn ? SkillNameFrameOf(rarity) : 0);
  const auto popup = Show(uiResourceManager->pelqSkillNameViewPopup);
  popup->SetName(skillName);
  popup->GetObject().SetSiblingIndex(3);
}

void QuestBattleLabels::ShowSkillName(const std::string& skillName, int frame) {
  BattleLabels::ShowSkillName(uiResourceManager->skillNameViewPopup, skillName,
                              uiResourceManager->skillNameViewFrame->at(frame));
}

void QuestBattleLabels::ShowChatText(const std::string& text, Ref<SceneObject> target, ToScreen getPos) {
  // FollowTarget sets the bubble's position anew each frame, so it goes along when the character
  // or the stage moves.
  const auto bubble = AddBubble(target.Get(), uiResourceManager->chatTextViewPrefab, text, false);
  StartTask(FollowTarget(&bubble->GetObject(), target, std::move(getPos)));
}

void QuestBattleLabels::ShowChatStamp(const Model::Chat::ChatStampMstModel& stamp, Ref<SceneObject> target,
                                      ToScreen getPos) {
  // A stamp differs from a text only in its template and content; it follows its target in the
  // same way.
  const auto bubble = AddStamp(target.Get(), uiResourceManager->chatStampViewPrefab, stamp);
  StartTask(FollowTarget(&bubble->GetObject(), target, std::move(getPos)));
}

}  // namespace Varek::Manager::QuestBattle
