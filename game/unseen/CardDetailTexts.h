// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/model/card/CardTypes.h"

// Plain texts about a card, for layouts that want them. What is missing is logged, and changes nothing.
namespace Varek::View::CardDetail {

// Base of the views below. They hand a wired Text and an optional value to Write, so the test for
// a missing value stands in one place and the setters stay one line long.
class MissingTextGuard : public Component {
 protected:
  using Words = const std::optional<std::string>&;

  // Words is a reference to an optional, so a plain string passed in becomes a temporary that
  // lasts only for the call; don't keep it.
  static void Write(Text& text, Words words, const char* complaint);
  // The names written this way share one message, so the log tells that a name was missing but not
  // which.
  static void WriteName(Text& text, Words name) { Write(text, name, "名前が存在しない"); }
};

// Shows a name and a level for each of four skills. Names are written as they come, while levels
// pass through WriteLevel, which puts a localized prefix before them.
class AbilityDescriptionParts : public MissingTextGuard {
 public:
  void SetFrontSkillNameValueText(Words name) { WriteName(*frontSkillNameValueText, name); }
  void SetBackSkillNameValueText(Words name) { WriteName(*backSkillNameValueText, name); }
  void SetAutoSkillNameValueText(Words name) { WriteName(*autoSkillNameValueText, name); }
  void SetQuestSkillNameValueText(Words name) { WriteName(*questSkillNameValueText, name); }
  // Pass the bare level, "3" and not "Lv.3", since WriteLevel adds the prefix itself.
  void SetFrontSkillLevelValueText(Words level) { WriteLevel(*frontSkillLevelValueText, level); }
  void SetBackSkillLevelValueText(Words level) { WriteLevel(*backSkillLevelValueText, level); }
  void SetAutoSkillLevelValueText(Words level) { WriteLevel(*autoSkillLevelValueText, level); }
  void SetQuestSkillLevelValueText(Words level) { WriteLevel(*questSkillLevelValueText, level); }

 private:
  // Differs from Write by the prefix alone, and has its complaint built in.
  static void WriteLevel(Text& text, Words level);

  WIRED(Text, frontSkillNameValueText);
  WIRED(Text, frontSkillLevelValueText);
  WIRED(Text, backSkillNameValueText);
  WIRED(Text, backSkillLevelValueText);
  WIRED(Text, autoSkillNameValueText);
  WIRED(Text, autoSkillLevelValueText);
  WIRED(Text, questSkillNameValueText);
  WIRED(Text, questSkillLevelValueText);
};

// Shows the names of a card and two icons. Missing names follow the base's rule; the attribute
// icon has a range check of its own instead.
class CardDetailNameParts : public MissingTextGuard {
 public:
  void SetKavriTeamNameValueText(Words name) { WriteName(*kavriTeamNameValueText, name); }
  void SetCardNameValueJpText(Words name) { WriteName(*cardNameValueJpText, name); }
  void SetCardNameValueEnText(Words name) { WriteName(*cardNameValueEnText, name); }
  void SetSeriesNameValueText(Words name) { WriteName(*seriesNameValueText, name); }
  void SetCardAttributeIconImage(CardAttribute cardAttribute);
  // The icon isn't hidden for an unprotected card, only faded to an alpha of 0.3.
  void SetCardlockIconImage(bool isProtect) { CardlockIconImage->SetAlpha(isProtect ? 1 : 0.3f); }

 private:
  WIRED(Image, cardAttributeIconImage);
  WIRED(Text, kavriTeamNameValueText);
  WIRED(Text, cardNameValueJpText);
  WIRED(Text, cardNameValueEnText);
  WIRED(Text, seriesNameValueText);
  WIRED(Image, CardlockIconImage);
};

// Shows the figures of a card. The level comes as two integers and is checked here, while cost,
// attack and defence come as finished text and are written as they stand.
class CardDetailStatusParts : public MissingTextGuard {
 public:
  // Both numbers must be 1 or more, or neither text changes.
  void SetLevelValueText(int levelValueNum, int levelMaxValueNum);
  void SetCostValueText(Words cost) { Write(*costValueText, cost, "次のLVまでの値が存在しない"); }
  // A value of zero has to come as "0"; no value at all is taken as an error and logged.
  void SetAttackValueText(Words attack) { Write(*attackPowerValueText, attack, "物理攻撃値が存在しない"); }
  void SetDefenceValueText(Words defence) { Write(*defencePowerValueText, defence, "物理防御値が存在しない"); }

 private:
  // Carries the slash as well: level 5 of 60 is "5/" here and "60" in levelMaxValueText.
  WIRED(Text, levelValueText);
  WIRED(Text, levelMaxValueText);
  WIRED(Text, costValueText);
  WIRED(Text, attackPowerValueText);
  WIRED(Text, defencePowerValueText);
};

// Shows a single skill, with one text for each property. Each setter has its own complaint, so the
// log tells which value was missing.
class SkillDetailPartsView : public MissingTextGuard {
 public:
  void SetSkillNameText(Words name) { Write(*skillNameValueText, name, "スキル名が存在しない"); }
  // Written without the prefix that AbilityDescriptionParts gives its levels: "3" stays "3".
  void SetSkillLevelText(Words level) { Write(*skillLevelValueText, level, "スキルレベル値が存在しない"); }
  void SetSkillRangeValueText(Words range) { Write(*skillRangeValueText, range, "スキル効果範囲名が存在しない"); }
  void SetSkillUseSpValueText(Words sp) { Write(*skillUseSpValueText, sp, "スキル消費SP値が存在しない"); }
  void SetSkillSkillDescriptionText(Words text) { Write(*skillDescriptionText, text, "スキル説明文が存在しない"); }

 private:
  WIRED(Text, skillNameValueText);
  WIRED(Text, skillLevelValueText);
  WIRED(Text, skillRangeValueText);
  WIRED(Text, skillUseSpValueText);
  WIRED(Text, skillDescriptionText);
};

}  // namespace Varek::View::CardDetail
