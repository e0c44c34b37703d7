/*
 * Puts short-lived labels over the battle stage: numbers, buffs, misses, skill names, messages and
 * chat bubbles. Each one is a copy of a template from uiResourceManager, made by Show as a child
 * of this component. For an action, ShowActionValue picks the template, fills it in and passes it
 * to one of three animations, whose last tween destroys the label through RemoveAfter. Chat
 * bubbles and the join check are instead moved each frame by a FollowTarget task. questType
 * changes the look and timing in several places, so it has to be set before labels are shown, and
 * shownSkillName remembers the one popup that the next skill name replaces.
 */
#include "game/manager/quest_battle/QuestBattleLabels.h"

#include "engine/motion/Tween.h"
#include "engine/ui/SpriteSource.h"
#include "game/config/battle/BattleConfig.h"

namespace Varek::Manager::QuestBattle {

using Config::Battle::BattleConfig;
using View::Common::BattleBuffView;

namespace {
// A number waits 0.6 and then fades for 0.4, so it is gone after 1.0. A buff waits 1 and is
// removed 0.3 later, after 1.3. Both are before the factor for the player's own character.
constexpr float showDamageDuration = 0.4f, showDamageDelay = 0.6f, showBuffDuration = 0.3f, showBuffDelay = 1;
constexpr float showMissDuration = 3, doPunchScaleDuration = 0.2f, doPunchScaleElasticy = 1;
constexpr int doPunchScaleVibrate = 3;
constexpr float WeakScale = 1.3f, Rise = 20, BubbleTime = 0.2f, JoinNameTime = 3;

// Ties the life of a label to a tween, so the tween passed in should be the one that ends last.
// The callback holds a plain reference to the label and may only run while the label exists.
void RemoveAfter(Tween tween, Component& label) {
  tween.OnComplete(Guarded(&label, [&label] { label.GetObject().Destroy(); }));
}

int FrameOf(int rarity) {
  // Rarities 1 to 3 share frame 1, 4 gives 2, 5 gives 3, and 6 and 7 give 4. Everything outside
  // the table, such as -1 or 8, falls back to frame 0.
  static constexpr int frames[] = {0, 1, 1, 1, 2, 3, 4, 4};
  return rarity >= 0 && rarity < std::ssize(frames) ? frames[rarity] : 0;
}
}  // namespace

// Chooses the template by kind of action first and by validness only for damage. An empty Ref
// means that the action has no label, and ShowActionValue then shows nothing.
Ref<QuestBattleLabels::Value> QuestBattleLabels::TemplateFor(ActionFlag actionflag, Validness validness,
                                                             bool isMine) const {
  const auto& all = *uiResourceManager;
  // Buffs are sorted out first, so validness plays no part in them. Whether it is a buff or a
  // debuff is decided later, by the sign of the value.
  if (BattleConfig::IsActionFlagBuff(actionflag)) return isMine ? all.buffAndDebuffMyCharacter : all.buffAndDebuff;
  // There is a single template for misses, used for both sides.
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
  // Both are needed: other members of the own side get the same templates and timing as the
  // enemies.
  const bool isMine = isOwns && isMainCharacter;
  const auto original = TemplateFor(actionflag, validness, isMine);
  if (!original) return;
  const bool isFourHits = actionflag == ActionFlag::FourConsecutiveHits;
  // Only damage grows when it hits a weakness: a size of 1 becomes 1.3. A recovery or buff that
  // arrives with Weak keeps its size.
  if ((isFourHits || actionflag == ActionFlag::Damage) && validness == Validness::Weak) typeSize *= WeakScale;
  // One of four hits shows a quarter of the damage, rounded up: 10 gives 2.5 and shows 3, and a
  // damage of 1 still shows 1 and not 0.
  const int value = isFourHits ? static_cast<int>(std::ceil(damage * 0.25)) : damage;

  const auto label = Show(original);
  label->ActionValueRectTransform().SetScale({typeSize, typeSize});
  label->Init(isOwns, targetPos, std::move(getPos), std::to_string(value), validness, attackMeansType, questType);
  // The animator is optional. The flag is set to false as well as to true, so the template's own
  // setting does not matter.
  if (const auto animator = label->GetComponent<Animator>()) animator->SetBool("Pelq", questType == QuestType::Pelq);
  // The component on the copy decides here, not the flag, so a buff template must carry a
  // BattleBuffView to get its picture. The value goes along with its sign.
  if (const auto buff = label->GetComponent<BattleBuffView>()) return BuffSpriteMove(*buff, actionflag, value, isMine);
  actionflag == ActionFlag::Miss ? MissSpriteMove(*label) : ActionValueMove(*label, isMine);
}

void QuestBattleLabels::ActionValueMove(Value& label, bool isMyCharacter) const {
  const bool isPelq = questType == QuestType::Pelq;
  // The factor stretches the wait and the fade alike. It applies only to the player's own
  // character, and not in Pelq.
  const float factor = isMyCharacter && !isPelq ? BattleConfig::MyCharacterDamageTextTimeFactor : 1;
  const float duration = showDamageDuration * factor, delay = showDamageDelay * factor;
  const auto text = label.ActionValueText();
  // Not every template has both images. Those that exist fade with the same times as the text, so
  // nothing is cut off when the label goes.
  for (const auto& image : {label.ActionValueImage(), label.AttackTypeImage()})
    if (image) Tween::Fade(image, 0, duration).SetDelay(delay);
  // In Pelq the label neither swings nor rises from here and only fades.
  if (!isPelq) {
    // The swing starts at once, while the number is still fully visible. It is slowed for the
    // player's own numbers only if isPunchSlowed is set.
    Tween::Punch(label, {1, 1}, doPunchScaleDuration * (isPunchSlowed ? factor : 1), doPunchScaleVibrate,
                 doPunchScaleElasticy)
        .SetEase(Ease::InOutElastic);
    // The goal is absolute and is worked out from the present height: a text at 50 rises to 70.
    // With the same delay as the fade, it stands still first and then rises while it vanishes.
    Tween::MoveY(text, text->GetObject().GetTransform().AnchoredPosition().y + Rise, duration).SetDelay(delay);
  }
  RemoveAfter(Tween::Fade(text, 0, duration).SetDelay(delay), label);
}

void QuestBattleLabels::BuffSpriteMove(BattleBuffView& label, ActionFlag type, int value, bool isMyCharacter) const {
  // The number of the picture is the distance from AttackBuff in the enum, so AttackBuff is 0 and
  // the flag after it is 1. Reordering those flags would change the pictures.
  const int buff = static_cast<int>(type) - static_cast<int>(ActionFlag::AttackBuff);
  // The sign selects the set of pictures: above 0 a buff, below 0 a debuff. Exactly 0 shows that
  // the action had no effect.
  if (value == 0) {
    label.SetNoAffectSprite();
  } else {
    value > 0 ? label.SetBuffSprite(buff) : label.SetDebuffSprite(buff);
  }
  // Pelq fades the picture out with the times of the damage numbers and makes no difference for
  // the player's own character.
  if (questType == QuestType::Pelq)
    return RemoveAfter(Tween::Fade(label.BuffImage(), 0, showDamageDuration).SetDelay(showDamageDelay), label);
  const float factor = isMyCharacter ? BattleConfig::MyCharacterDamageTextTimeFactor : 1;
  // The fade goes to 1, so the picture does not vanish gradually here. The tween mainly sets the
  // time after which the label is removed.
  RemoveAfter(Tween::Fade(label.BuffImage(), 1, showBuffDuration * factor).SetDelay(showBuffDelay * factor), label);
}

void QuestBattleLabels::MissSpriteMove(Value& label) {
  // As with buffs, the fade goes to 1, and its length of 3 is how long the label stays. There is
  // no delay and no factor for the player's own character.
  RemoveAfter(Tween::Fade(label.ActionValueImage(), 1, showMissDuration), label);
}

// A coroutine that outlives its caller, so it holds its own copies of both references and of
// getPos.
Routine QuestBattleLabels::FollowTarget(Ref<SceneObject> label, Ref<SceneObject> target, ToScreen getPos) {
  // Both are tested anew after each wait, since either can be destroyed in between. The loop then
  // ends and leaves the label itself alone.
  while (label && target) {
    label->GetTransform().SetWorldPosition(getPos(target->GetTransform().StagePosition()));
    co_await EndOfFrame();  // when the stage has moved
  }
}

void QuestBattleLabels::ViewJoinMemberCheck(Ref<SceneObject> target, ToScreen getPos) {
  StartTask(FollowTarget(&Show(uiResourceManager->joinMemberPlayer)->GetObject(), target, std::move(getPos)));
}

// Unlike the labels that follow their target, this one reads the position once, so the target has
// to exist at the time of the call.
void QuestBattleLabels::ViewJoinMemberName(Ref<SceneObject> target, const std::string& name, ToScreen getPos) {
  const auto label = Show(uiResourceManager->joinMemberUserName);
  label->Init(true, target->GetTransform().StagePosition(), std::move(getPos),
              name + LocalizationManager::LocalizeScript("の参加"), Validness::Normal, AttackMeansType::None,
              QuestType::Quest);
  // Nothing fades here. The tween is an empty wait of 3 that only carries the removal.
  RemoveAfter(Tween::Delay(JoinNameTime), *label);
}

void QuestBattleLabels::ShowMessageText(const std::string& text) {
  Show(uiResourceManager->continueResultText)->Message()->SetText(text);
}

void QuestBattleLabels::SkillNameView(bool isOwn, int rarity, const std::string& skillName) {
  // Only skills of the other side in Pelq get the popup below. Otherwise the own side is framed by
  // rarity, so 5 gives frame 3, and the other side gets frame 0.
  if (questType != QuestType::Pelq || isOwn) return ShowSkillName(skillName, isOwn ? FrameOf(rarity) : 0);
  const auto popup = Show(uiResourceManager->pelqSkillNameViewPopup);
  popup->SetName(skillName);
  // Show leaves a new label in front of all others; this moves it back to the fourth place among
  // its siblings. The popup is not kept in shownSkillName, so the next skill name does not replace
  // it.
  popup->GetObject().SetSiblingIndex(3);
}

void QuestBattleLabels::ShowSkillName(const std::string& skillName, int frame) {
  if (shownSkillName) shownSkillName->GetObject().Destroy();  // they share one place
  shownSkillName = Show(uiResourceManager->skillNameViewPopup);
  shownSkillName->SetName(skillName);
  // FrameOf gives up to 4, so the list of frames needs at least five entries. Other callers pass
  // their frame in directly and have to keep to the same range.
  shownSkillName->SetImage(SpriteSource::Find(uiResourceManager->skillNameViewFrame->at(frame)));
}

void QuestBattleLabels::ShowChatText(const std::string& text, Ref<SceneObject> target, ToScreen getPos) {
  const auto bubble = Show(uiResourceManager->chatTextViewPrefab);
  bubble->ChatText()->SetText(text);
  bubble->SetPinImage(false);
  // Starts at nothing, so that the tween below lets the bubble grow to full size in 0.2 instead of
  // having it pop up at once.
  bubble->GetObject().GetTransform().SetScale({0, 0});
  Tween::Scale(bubble, 1, BubbleTime).SetEase(Ease::InQuad);
  StartTask(FollowTarget(&bubble->GetObject(), target, std::move(getPos)));
}

// Only places the bubble and keeps it over the target. It is returned so that the caller can go on
// working with it.
Ref<View::Common::ChatStampView> QuestBattleLabels::ShowChatStamp(Ref<SceneObject> target, ToScreen getPos) {
  const auto bubble = Show(uiResourceManager->chatStampViewPrefab);
  StartTask(FollowTarget(&bubble->GetObject(), target, std::move(getPos)));
  return bubble;
}

}  // namespace Varek::Manager::QuestBattle
