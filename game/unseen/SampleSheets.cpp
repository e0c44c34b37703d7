// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/SampleSheets.h"

#include "engine/core/Log.h"
#include "game/view/card/ValueText.h"

namespace Varek::View::CardMerge {

namespace {

using Value = ValueSheet::Value;

// Holds the samples for the sheets and popups of card merging, and the switches between what they
// show before and after an evolution. Each table of Values is handed by a constructor to
// SampleSheet, which fills the elements from it on start. The two popups build the names of their
// elements from a side or a kind of skill and the end of a name, and their complaints recognise
// the same names again. The parts for confirming an evolution set no values: they turn objects on
// and off by name, where "after" at the front marks the later state.
constexpr Value Words(const char* element, const char* words) { return {.element = element, .words = words}; }
// Designated initialisers have to keep the order in which Value declares its fields; those left
// out keep their defaults.
constexpr Value Cap(const char* element) { return {.element = element, .before = 66, .prefix = "Lv."}; }

// This and the tables below must stay in static storage, because a SampleSheet keeps only a span
// of its table and reads it later, in OnStart.
constexpr Value limitBreakStatus[] = {{"levelMaxValue", 10},
                                      {"afterLevelMaxValue", 10},
                                      {"maxAttackValue", 777},
                                      {"maxDefenceValue", 888},
                                      {"maxMagicAttackValue", 777},
                                      {"maxMagicDefenceValue", 888},
                                      {"afterMaxAttackValue", 777},
                                      {"afterMaxDefenceValue", 888},
                                      {"afterMaxMagicAttackValue", 777},
                                      {"afterMaxMagicDefenceValue", 888}};

constexpr Value limitBreakSkills[] = {Cap("questSkillMaxLevelValue"),      Cap("questSupportSkillMaxLevelValue"),
                                      Cap("gvgSkillMaxLevelValue"),        Cap("gvgSupportSkillMaxLevelValue"),
                                      Cap("afterQuestSkillMaxLevelValue"), Cap("afterQuestSupportSkillMaxLevelValue"),
                                      Cap("afterGvgSkillMaxLevelValue"),   Cap("afterGvgSupportSkillMaxLevelValue")};

// Neither rarityImage nor levelMaxValueText is listed: EvolutionBaseCardStatus::OnStart sets them
// itself, one being a picture and the other needing a slash and a colour.
constexpr Value evolutionBase[] = {Words("cardNameValueText", "ほげほげ"),
                                   {"levelValueText", 1, 888},
                                   {"cardAttackPowerValueNumText", 777, 888, true},
                                   {"cardDefencePowerValueNumText", 777, 999},
                                   {"cardMagicAttackPowerValueNumText", 777, 888, true},
                                   {"cardMagicDefencePowerValueNumText", 777, 888},
                                   {"cardCostValueNumText", 10, 20, true}};

constexpr Value questSkill[] = {Words("questSkillNameValueText", "モノガタリスキル名"),
                                Words("questSkillAttackRangeValueText", "モノガタリスキル攻撃範囲"),
                                Words("questSkillDetailValueText", "モノガタリスキル内容"),
                                Words("afterQuestSkillNameValueText", "進化後モノガタリスキル名"),
                                Words("afterQuestSkillAttackRangeValueText", "進化後モノガタリスキル攻撃範囲"),
                                {"questSkillSpValueText", 11},
                                {"questSkillDurationTimeValueText", 12},
                                {"questSkillLeadTimeValueText", 22},
                                {"afterQuestSkillSpValueText", 11}};

constexpr Value gvgSkill[] = {Words("gvgSkillNameValueText", "コロシアムスキル名"),
                              Words("gvgSkillAttackRangeValueText", "コロシアムスキル攻撃範囲"),
                              Words("gvgSkillDetailValueText", "コロシアムスキル内容"),
                              Words("afterGvgSkillNameValueText", "進化後コロシアムスキル名"),
                              Words("afterGvgSkillAttackRangeValueText", "進化後コロシアムスキル攻撃範囲"),
                              {"gvgSkillSpValueText", 11},
                              {"gvgSkillDurationTimeValueText", 12},
                              {"gvgSkillLeadTimeValueText", 22},
                              {"afterGvgSkillSpValueText", 11}};

constexpr Value gvgSupportSkill[] = {Words("gvgSupportSkillNameValueText", "コロシアム補助スキル名"),
                                     Words("gvgSupportSkillAttackRangeValueText", "コロシアム補助スキル攻撃範囲"),
                                     Words("gvgSupportSkillDetailValueText", "コロシアム補助スキル内容"),
                                     {"gvgSupportSkillSpValueText", 11}};

constexpr Value questSupportSkill[] = {Words("questSupportSkillNameValueText", "モノガタリスキル名"),
                                       Words("questSupportSkillDetailValueText", "モノガタリスキル内容"),
                                       Words("afterQuestSupportSkillNameValueText", "進化後モノガタリスキル名")};

// Shares element names with the tables above but not their samples: questSkillSpValueText is 88
// here and 11 in questSkill. That causes no clash, since a sheet reads only the table given to its
// constructor.
constexpr Value evolutionSkills[] = {Words("afterQuestSkillNameValueText", "進化後モノガタリスキル名"),
                                     Words("questSkillAttackRangeValueText", "クエスト攻撃範囲"),
                                     Words("afterQuestSkillAttackRangeValueText", "進化後攻撃範囲"),
                                     {"questSkillSpValueText", 88},
                                     {"afterQuestSkillSpValueText", 88},
                                     {"questSkillLeadTimeValueText", 10},
                                     {"questSkillDurationTimeValueText", 10},
                                     Words("afterGvgSkillNameValueText", "進化後コロシアムスキル名"),
                                     Words("gvgSkillAttackRangeValueText", "コロシアム範囲"),
                                     Words("afterGvgSkillAttackRangeValueText", "進化後コロシアム範囲"),
                                     {"gvgSkillSpValueText", 77},
                                     {"afterGvgSkillSpValueText", 77},
                                     {"gvgSkillLeadTimeValueText", 10},
                                     {"gvgSkillDurationTimeValueText", 10},
                                     {"gvgSupportSkillSpValueText", 88},
                                     Words("gvgSupportSkillAttackRangeValueText", "コロシアム補助攻撃範囲"),
                                     Words("afterQuestSupportSkillNameValueText", "進化後モノガタリ補助スキル名")};

// What a popup shows of a card or a skill, and what the log calls it.
struct Item {
  // `element` is only the end of an object's name. "CardNameValueText" becomes
  // "beforeCardNameValueText" behind a side, and "NameValueText" becomes "frontSkillNameValueText"
  // behind a kind of skill.
  const char *element, *words, *sample;
};
constexpr Item cardItems[] = {{"CardNameValueText", "装備名", "ほげほげ"},
                              {"LevelValueText", "装備レベル値", "Lv99"},
                              {"SeriesNameValueText", "シリーズ名", "ほげほげ"},
                              {"MaxLevelValueText", "レベル上限値", "Lv88"},
                              {"CostValueText", "コスト値", "88"},
                              {"MaxAttackValueText", "最大攻撃力値", "88888"},
                              {"MaxDefenceValueText", "最大防御力値", "88888"}};
constexpr Item skillItems[] = {{"NameValueText", "名", "ほげほげ"},
                               {"LevelValueText", "レベル値", "00"},
                               {"RangeValueText", "効果範囲名", "ほげほげ"},
                               {"UseSpValueText", "消費SP値", "00"},
                               {"DescriptionText", "説明文", "ほげほげ"}};
// The first of a pair goes into the names of elements, the second into complaints.
// AfterEvolutionPopUpParts uses the first as it stands; EvolutionDetailPopupParts puts a side
// before it and so needs a capital.
constexpr std::pair<const char*, const char*> skillKinds[] = {{"frontSkill", "前衛スキル"},
                                                              {"backSkill", "後衛スキル"},
                                                              {"autoSkill", "自動スキル"},
                                                              {"questSkill", "クエストスキル"}};

// Makes a kind fit behind a side: "before" and "frontSkill" give "beforeFrontSkill". The word is a
// copy, so the caller's string stays the same. Its first letter must be ASCII, as std::toupper
// isn't defined for the negative values a char can have.
std::string Capitalised(std::string word) {
  word[0] = static_cast<char>(std::toupper(word[0]));
  return word;
}

// The reverse, for names with no side before them: Kind() gives "QuestSkill", but the elements
// before an evolution begin with "questSkill". The same limit to ASCII holds.
std::string Uncapitalised(std::string word) {
  word[0] = static_cast<char>(std::tolower(word[0]));
  return word;
}

}  // namespace

// These constructors only choose a table. Nothing is shown until OnStart, which
// EvolutionBaseCardStatus extends and the others inherit.
LimitBreakStatusView::LimitBreakStatusView() : SampleSheet(limitBreakStatus) {}
LimitBreakSkillDetailParts::LimitBreakSkillDetailParts() : SampleSheet(limitBreakSkills) {}
EvolutionBaseCardStatus::EvolutionBaseCardStatus() : SampleSheet(evolutionBase) {}
QuestSkillStatusView::QuestSkillStatusView() : SampleSheet(questSkill) {}
GvgSkillStatusView::GvgSkillStatusView() : SampleSheet(gvgSkill) {}
GvgSupportSkillStatusView::GvgSupportSkillStatusView() : SampleSheet(gvgSupportSkill) {}
QuestSupportSkillStatusView::QuestSupportSkillStatusView() : SampleSheet(questSupportSkill) {}
EvolutionSkillDetailParts::EvolutionSkillDetailParts() : SampleSheet(evolutionSkills) {}

// A level below 1 is logged and the old text stays. Otherwise only the number goes through
// InRiseColor, so for 999 the "/ " stands outside the coloured part.
void EvolutionBaseCardStatus::SetLevelMaxValueText(int levelMax) {
  if (levelMax < 1) return Log::Error("{}", Complaint("levelMaxValueText"));
  Set("levelMaxValueText", "/ " + Card::ValueText::InRiseColor(std::to_string(levelMax)));
}

// Replaces the base's OnStart and therefore has to call it, or the values of evolutionBase would
// never be filled in. The picture and the highest level are set around it because the table lacks
// them.
void EvolutionBaseCardStatus::OnStart() {
  SetRarityImageString("Rarity02Image");
  SampleSheet::OnStart();
  SetLevelMaxValueText(999);
}

// Only a missing card name has words of its own. The rest, including the levelMaxValueText of
// SetLevelMaxValueText, gets the base's message.
std::string EvolutionBaseCardStatus::Complaint(const std::string& element) const {
  return element == "cardNameValueText" ? "名前が存在しない" : SampleSheet::Complaint(element);
}

// Both sides get the same samples, under names such as "beforeCostValueText" for the card and
// "afterAutoSkillLevelValueText" for a skill. Complaint depends on this pattern, so a change of
// the names has to be made in both.
void EvolutionDetailPopupParts::OnStart() {
  // `side` is a std::string and not a const char*, since + couldn't join two pointers to
  // characters.
  for (const std::string side : {"before", "after"}) {
    SetImage(side + "CardImage", "Card/", "BaseCardImage");
    for (const Item& item : cardItems) Set(side + item.element, std::string(item.sample));
    // Here a skill has just a name and a level, so skillItems, which also has range, cost and
    // description, isn't used.
    for (const auto& [kind, words] : skillKinds) {
      Set(side + Capitalised(kind) + "NameValueText", std::string("ほげほげ"));
      Set(side + Capitalised(kind) + "LevelValueText", std::string("Lv18"));
    }
  }
}

// Works out the message from the parts of the name, and the first match wins. "afterCostValueText"
// begins with "after", contains no kind of skill and ends with "CostValueText", which gives
// 進化後コスト値が存在しない.
std::string EvolutionDetailPopupParts::Complaint(const std::string& element) const {
  const std::string side = element.starts_with("after") ? "進化後" : "進化前";
  if (element == "beforeCardImage") return "装備名が存在しない";
  // The kinds have to come before the card's items: "beforeFrontSkillLevelValueText" also ends
  // with "LevelValueText" and would otherwise be reported as the level of the card instead of
  // 進化前前衛スキルレベル値.
  for (const auto& [kind, words] : skillKinds)
    if (element.find(Capitalised(kind)) != std::string::npos)
      return side + words + (element.ends_with("NameValueText") ? "名" : "レベル値") + "が存在しない";
  for (const Item& item : cardItems)
    if (element.ends_with(item.element)) return side + item.words + "が存在しない";
  // Reached by names that hold neither a kind nor an item, such as "afterCardImage".
  return side + "装備名が存在しない";
}

// Four kinds with five items each make 20 elements, from "frontSkillNameValueText" to
// "questSkillDescriptionText". The kind keeps its small letter, as no side precedes it.
void AfterEvolutionPopUpParts::OnStart() {
  for (const auto& [kind, words] : skillKinds)
    for (const Item& item : skillItems) Set(std::string(kind) + item.element, std::string(item.sample));
}

// Puts the names together as OnStart does and compares them whole, so the order of the tables has
// no influence. "backSkillUseSpValueText" gives 後衛スキル消費SP値が存在しない; a name that is none of the 20
// goes to the base.
std::string AfterEvolutionPopUpParts::Complaint(const std::string& element) const {
  for (const auto& [kind, words] : skillKinds)
    for (const Item& item : skillItems)
      if (element == std::string(kind) + item.element) return std::string(words) + item.words + "が存在しない";
  return ValueSheet::Complaint(element);
}

// With the kind "QuestSkill", "NameValueText" becomes "afterQuestSkillNameValueText" on the later
// side and "questSkillNameValueText" on the earlier. Kind() is virtual, so the inherited methods
// reach the objects of GvgSkill when called on a GvgSkillParts.
void QuestSkillParts::ShowElements(bool isAfter, std::initializer_list<const char*> names, bool isShown) {
  const std::string kind = Kind();
  const std::string prefix = isAfter ? "after" + kind : Uncapitalised(kind);
  for (const char* name : names) ObjectNamed(prefix + name).SetActive(isShown);
}

// `isAfter == isEvolution` holds for exactly one side, which is shown while the other is hidden.
// Both are set on each call, so the result doesn't depend on what was visible before. The lead and
// duration times are left alone.
void QuestSkillParts::SetEvolutionValueChange(bool isEvolution) {
  for (const bool isAfter : {false, true})
    ShowElements(isAfter,
                 {"NameValueText", "SpHeadingText", "SpValueText", "AttackRangeHeadingText", "AttackRangeValueText"},
                 isAfter == isEvolution);
}

// Only the name changes sides here. The attack range is hidden on both, whatever isEvolution says,
// and the SP elements keep their state.
void QuestSkillParts::SetArtEvolutionValueChange(bool isEvolution) {
  for (const bool isAfter : {false, true}) {
    ShowElements(isAfter, {"NameValueText"}, isAfter == isEvolution);
    ShowElements(isAfter, {"AttackRangeHeadingText", "AttackRangeValueText"}, false);
  }
}

// Changes the earlier side alone: Art shows the times in place of the attack range, other types
// the range in place of the times. SetEvolutionValueChange and SetArtEvolutionValueChange also set
// the range, so the last call decides whether it is visible.
void QuestSkillParts::SetEvolutionCardTypeView(CardType cardType) {
  const bool isArt = cardType == CardType::Art;
  ShowElements(false, {"AttackRangeHeadingText", "AttackRangeValueText"}, !isArt);
  ShowElements(false,
               {"LeadTimeHeadingText", "LeadTimeValueText", "LeadTimeSecondText", "DurationTimeHeadingText",
                "DurationTimeValueText", "DurationTimeSecondText"},
               isArt);
}

// Differs from the base in two ways: the SP elements are set too, and the attack range is hidden
// on the later side only, while the earlier side's range stays as the previous call left it.
void GvgSkillParts::SetArtEvolutionValueChange(bool isEvolution) {
  for (const bool isAfter : {false, true}) {
    ShowElements(isAfter, {"NameValueText"}, isAfter == isEvolution);
    // Independent of isEvolution: the earlier side's SP is shown and the later side's hidden in
    // both states.
    ShowElements(isAfter, {"SpHeadingText", "SpValueText"}, !isAfter);
  }
  ShowElements(true, {"AttackRangeHeadingText", "AttackRangeValueText"}, false);
}

// Writes both names out, because this class isn't a QuestSkillParts and has no ShowElements.
// Exactly one of them is visible afterwards.
void QuestSupportSkillParts::SetEvolutionValueChange(bool isEvolution) {
  ObjectNamed("questSupportSkillNameValueText").SetActive(!isEvolution);
  ObjectNamed("afterQuestSupportSkillNameValueText").SetActive(isEvolution);
}

// What both change of a guild battle's skill is in the end as the second leaves it.
void EvolutionCardSkillConfirmParts::SetEvolutionValueChenge(bool isEvolution) {
  questSkillParts->SetEvolutionValueChange(isEvolution);
  gvgSkillParts->SetEvolutionValueChange(isEvolution);
  // Has to follow the call above, whose result it partly overrides. With true, that call hides the
  // earlier SP and shows the later one, and this one reverses both; the earlier range stays hidden
  // from the first call. With false, the second call changes nothing that the first has set.
  gvgSkillParts->SetArtEvolutionValueChange(isEvolution);
  questSupportSkillParts->SetEvolutionValueChange(isEvolution);
}

// The two lists are counterparts, of which one is visible at a time. A part added to one needs its
// partner in the other, or it would vanish with nothing in its place.
void EvolutionCardStatusConfirmParts::SetEvolutionValueChange(bool isEvolution) {
  for (const char* part : {"cardNameValueText", "statusParts", "levelValue", "cardCostValueText"})
    ObjectNamed(part).SetActive(!isEvolution);
  // Objects are looked up by these exact spellings, so a name can only change together with the
  // layout.
  for (const char* part : {"afterCardNameValueText", "afterStatusParts", "afterLevelValue", "afterCardCostlValueText"})
    ObjectNamed(part).SetActive(isEvolution);
}

}  // namespace Varek::View::CardMerge
