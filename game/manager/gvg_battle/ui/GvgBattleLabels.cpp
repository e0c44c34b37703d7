/*
 * Puts values, buff signs, skill names and chat bubbles over the stage of a guild battle. A value
 * passes three choices: TemplateFor picks the template by the kind of action and by whether it
 * concerns the player's own character, FontSizeOf may replace the template's font size, and then a
 * component on the copy or the kind of action decides how the label moves. The templates and
 * frames come from uiResourceManager, which has to be set before the first call.
 */
#include "game/manager/gvg_battle/ui/GvgBattleLabels.h"

#include "game/config/battle/BattleConfig.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/view/common/battle/BattleCardLooks.h"

namespace Varek::Manager::GvgBattle {

using Config::Battle::BattleConfig;
using View::Common::BattleBuffView;

namespace {
constexpr float siegeSize = 2, mySiegeScale = 1.5f, showBuffDuration = 0.3f;
constexpr int MY_SIEGE_DAMEGE_FONT_SIZE = 66, MY_DAMEGE_FONT_SIZE = 78, OWN_SIEGE_DAMEGE_FONT_SIZE = 32;
constexpr int MY_HEAL_FONT_SIZE_DIGIT_6 = 55, MY_HEAL_FONT_SIZE_DIGIT_7 = 50;

// 0 keeps the size of the template.
int GetFontSize(bool isMyCharacterActing, bool isOwns, float typeSize) {
  // An exact comparison, which holds for a literal 2. A computed size that came out as 1.999 would
  // count as an ordinary target.
  const bool isSiege = typeSize == siegeSize;
  if (isMyCharacterActing) return isSiege ? MY_SIEGE_DAMEGE_FONT_SIZE : MY_DAMEGE_FONT_SIZE;
  return isOwns && isSiege ? OWN_SIEGE_DAMEGE_FONT_SIZE : 0;
}

int GetMyHealFontSize(bool isMyCharacterActing, int damage) {
  const size_t digits = std::to_string(damage).size();
  if (!isMyCharacterActing) return 0;
  // The size shrinks as the number grows: 123456 gets 55 and 1234567 gets 50. Other lengths keep
  // the template's size.
  return digits == 6 ? MY_HEAL_FONT_SIZE_DIGIT_6 : digits == 7 ? MY_HEAL_FONT_SIZE_DIGIT_7 : 0;
}

int FontSizeOf(ActionFlag flag, int value, float typeSize, bool isOwns, bool isMine) {
  // While this content is blocked, labels of every kind keep the size of their template.
  if (!ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockColosseumV2)) return 0;
  if (flag == ActionFlag::Damage) return GetFontSize(isMine, isOwns, typeSize);
  const auto guild = Model::GvgBattle::GvgBattleGuildModelRepository::FindOwn();
  const bool isField = guild && guild.SiegeMode() == GvgBattleSiegeMode::Field;
  return flag == ActionFlag::Recovery && isField ? GetMyHealFontSize(isMine, value) : 0;
}
}  // namespace

// An empty result means that this kind of action has no label, and ShowActionValue then returns
// nothing. A miss has one template for both cases of isMine.
Ref<GvgBattleLabels::Value> GvgBattleLabels::TemplateFor(ActionFlag actionflag, bool isMine) const {
  const auto& all = *uiResourceManager;
  switch (actionflag) {
    using enum ActionFlag;
    case Damage: return isMine ? all.ActionValueViewMyCharacterNormal : all.ActionValueViewNormal;
    case Recovery: return isMine ? all.ActionValueViewMyCharacterHeal : all.ActionValueViewHeal;
    case AttackBuff:
    case DefenceBuff:
    case MagicAttackBuff:
    case MagicDefenceBuff: return isMine ? all.buffAndDebuffMyCharacter : all.buffAndDebuff;
    case Miss: return all.ActionValueViewMyCharacterMiss;
    case AllBuff:
    case SpRecovery:
    case Revival:
    case FourConsecutiveHits:
    case None: break;
  }
  return {};
}

Ref<SceneObject> GvgBattleLabels::ShowActionValue(int damage, ActionFlag actionflag, float typeSize, Vector3 target,
                                                  ToScreen getPos, bool isOwns, bool isMyCharacter) {
  const bool isMine = isOwns && isMyCharacter;
  const auto original = TemplateFor(actionflag, isMine);
  if (!original) return {};
  const auto label = Show(original);
  // With a size of 2, the player's own damage is scaled by 1.5 with font 66, a guildmate's by 2
  // with font 32. With a size of 1, the player's own is scaled by 1 with font 78.
  const float scale = isMine && typeSize == siegeSize ? mySiegeScale : typeSize;
  label->ActionValueRectTransform().SetScale({scale, scale});
  label->Init(isOwns, target, std::move(getPos), std::to_string(damage), Validness::Normal, AttackMeansType::None,
              QuestType::Quest, FontSizeOf(actionflag, damage, typeSize, isOwns, isMine));
  // Buff labels are told by their component and not by the flag, so this test comes before the
  // others.
  if (const auto buff = label->GetComponent<BattleBuffView>()) {
    BuffSpriteMove(*buff, actionflag, damage);
  } else if (actionflag == ActionFlag::Miss) {
    MissSpriteMove(*label);
  } else {
    const float factor = isMine ? BattleConfig::MyCharacterDamageTextTimeFactor : 1;
    ActionValueMove(*label, factor, factor);
  }
  return &label->GetObject();
}

void GvgBattleLabels::BuffSpriteMove(BattleBuffView& label, ActionFlag type, int value) {
  SetBuffSprite(label, type, value);
  Tween::Fade(label.BuffImage(), 1, showBuffDuration);
  // Both fades are set up at once, so the second needs the delay: the sign appears from 0 to 0.3
  // s, stays until 0.6 s and has faded at 0.9 s.
  RemoveAfter(Tween::Fade(label.BuffImage(), 0, showBuffDuration).SetDelay(2 * showBuffDuration), label);
}

void GvgBattleLabels::SkillNameView(int rare, const std::string& skillName) {
  const auto frame = static_cast<size_t>(View::Common::Battle::SkillNameFrameOf(rare));
  ShowSkillName(uiResourceManager->skillNameViewPopup, skillName, uiResourceManager->skillNameViewFrame->at(frame));
}

Ref<SceneObject> GvgBattleLabels::ShowChatText(const SceneObject* speaker, const std::string& text, bool isPin) {
  return &AddBubble(speaker, uiResourceManager->chatTextViewPrefab, text, isPin)->GetObject();
}

Ref<SceneObject> GvgBattleLabels::ShowChatStamp(const SceneObject* speaker,
                                                const Model::Chat::ChatStampMstModel& stamp) {
  return &AddStamp(speaker, uiResourceManager->chatStampViewPrefab, stamp)->GetObject();
}

}  // namespace Varek::Manager::GvgBattle
