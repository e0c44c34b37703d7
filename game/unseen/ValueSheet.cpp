// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/ValueSheet.h"

#include "engine/core/Log.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/card/ValueText.h"

namespace Varek::View::CardMerge {

namespace {

using Card::ValueText;
// Fills text, images and gauges that are found by name below one object. Each value passes through
// a Set, which checks it, and either writes it or logs a complaint and leaves the old content.
// CardStatus and CardSkillStatus put sample values on the sheet for their various screens, while
// SetUI and SetDeckStatusConfirmViewType take real cards and skills. A gauge is drawn with the
// size the sheet holds at that moment, so SetGaugeSize has to come before the bar.
constexpr int pips = 4;
constexpr const char* skillKinds[] = {"quest", "gvg", "gvgSupport"};

}  // namespace

// A missing child is created under that name, so callers always get an object and a misspelt name
// yields a new one instead of an error.
SceneObject& ValueSheet::ObjectNamed(const std::string& element) {
  if (const auto found = GetObject().Child(element)) return *found;
  return *SceneObject::Create(element, &GetObject());
}

void ValueSheet::Set(const Value& value) {
  // Words win over numbers, which then aren't checked at all. The pointer must not be null, since
  // its first character is read.
  if (*value.words) return Set(value.element, LocalizationManager::LocalizeScript(value.words));
  // The number before is needed even when the one after is shown; the one after matters only when
  // it is shown. So 66 and 77 with isAfter write 77, but 0 and 77 are refused.
  if (value.before < 1 || (value.after < 1 && value.isAfter)) return Log::Error("{}", Complaint(value.element));
  const std::string number = value.prefix + Write(value.element, value.isAfter ? value.after : value.before);
  // The prefix is already part of the number here, so the rise colour covers both.
  Element<Text>(value.element).SetText(value.isAfter ? ValueText::InRiseColor(number) : number);
}

// Neither half may be missing, whichever is shown.
void ValueSheet::Set(const std::string& element, bool isSetMaterial, int before, int after) {
  if (before < 1 || after < 1) return Log::Error("{}", Complaint(element));
  Set({element.c_str(), before, after, isSetMaterial});
}

void ValueSheet::Set(const std::string& element, const std::string& words) {
  // Empty words count as a mistake unless the sheet allows them for this element; then they clear
  // the text.
  if (words.empty() && !TakesNoWords(element)) return Log::Error("{}", Complaint(element));
  Element<Text>(element).SetText(words);
}

void ValueSheet::SetImage(const std::string& element, const std::string& folder, const std::string& name) {
  if (name.empty()) return Log::Error("{}", Complaint(element));
  Element<Image>(element).SetSprite(SpriteSource::Find("Image/Varek/" + folder + name));
}

void ValueSheet::SetExpPercentGaugeBar(float value, float total, const std::string& prefix) {
  if (value < 0 || total < 0) return Log::Error("値が存在いない");
  // A total of 0 counts as full, which also avoids the division. A value of 50 out of 100 gives
  // 0.5, and a gauge 204 wide gets a bar of 102.
  const float ratio = total == 0 ? 1 : value / total;
  // Without a prefix the name starts in lower case: "expGauge", but "questSkillExpGauge" for
  // "questSkill".
  const std::string gauge = prefix.empty() ? "expGauge" : prefix + "ExpGauge";
  SceneObject& bar = ObjectNamed(gauge + "NormalBar");
  bar.SetActive(ratio != 1);
  ObjectNamed(gauge + "MaxBar").SetActive(ratio == 1);
  // A full gauge shows its own bar, so the normal one keeps its old size while hidden.
  if (ratio != 1) bar.GetTransform().SetSize({ratio * gaugeWidth, gaugeHeight});
  // Only gauges with a prefix have a percentage beside them.
  if (prefix.empty()) return;
  const std::string percentage = prefix + "NextLevelExpPersentage";
  ObjectNamed(percentage + "MaxValueText").SetActive(ratio == 1);
  ObjectNamed(percentage + "ValueText").SetActive(ratio != 1);
  if (ratio != 1) Element<Text>(percentage + "ValueText").SetText(fmt::format("{}%", value));
}

void ValueSheet::Fill(std::span<const Value> values) {
  for (const Value& value : values) Set(value);
}

void CardStatus::SetBeforeLevelValueText(int level, int maxLevel) {
  // Both are checked before either is written, so a bad pair never leaves half of itself on the
  // sheet.
  if (level < 1 || maxLevel < 1) return Log::Error("{}", Complaint(""));
  Set("beforeLevelValueText", level);
  Set("beforeMaxLevelValueText", maxLevel);
}

void CardStatus::SetAfterLevelValueText(int level, int maxLevel) {
  if (level < 1 || maxLevel < 1) return Log::Error("{}", Complaint(""));
  // The level is passed twice because Set refuses a missing half; the flag picks the second, which
  // is written in the rise colour. The largest level below is written without that flag.
  Set("afterLevelValueText", true, level, level);
  Set("afterMaxLevelValueText", maxLevel);
}

// All but the one of that number.
void CardStatus::ShowPips(const std::string& list, int count) {
  // A count of 3 hides number 3 and shows 0 to 2. A count outside 0 to 3 matches none, so all four
  // show.
  for (int i = 0; i < pips; i++) ObjectNamed(list + std::to_string(i)).SetActive(i != count);
}

void CardStatus::SetMaterialSelectionFooterView() {
  // Has to precede the gauge below, whose bar then becomes 102 by 16.
  SetGaugeSize(204, 16);
  SetBeforeLevelValueText(11, 22);
  SetAfterLevelValueText(11, 22);
  Set("nextLevelExpValueText", 100);
  SetExpPercentGaugeBar(50, 100);
}

void CardStatus::SetEvolutionViewType() {
  static constexpr Value sample[] = {{.element = "cardNameValueText", .words = "武器とか防具の名前"},
                                     {"levelValueText", 1, 1},
                                     {.element = "levelMaxValueText", .before = 888, .prefix = "/"},
                                     {"attackPowerValueText", 777, 888},
                                     {"defencePowerValueText", 777, 999},
                                     {"magicAttackPowerValueText", 777, 888},
                                     {"magicDefencePowerValueText", 777, 888},
                                     {"costValueText", 777, 888}};
  SetImage("rarityImage", "Common/Icon/", "Rarity002Image");
  Fill(sample);
}

// Shared by the limit break and both card details. The prefix makes the largest level read "/888".
static constexpr ValueSheet::Value grownStats[] = {{"levelValueText", 777, 888},
                                                   {.element = "levelMaxValueText", .before = 888, .prefix = "/"},
                                                   {"attackPowerValueText", 777, 888},
                                                   {"defencePowerValueText", 777, 999},
                                                   {"magicAttackPowerValueText", 777, 888},
                                                   {"magicDefencePowerValueText", 777, 888}};

void CardStatus::SetLimitBreakViewType() {
  SetImage("rarityImage", "Common/Icon/", "Rarity002Image");
  Set({.element = "cardNameValueText", .words = "武器とか防具の名前"});
  Fill(grownStats);
  Set("nextLevelExpValueText", 100);
  SetExpPercentGaugeBar(50, 100);
}

// Shared by the two confirmations, so a change here shows in both.
static constexpr ValueSheet::Value maxStats[] = {
    {"beforeMaxAttackPowerValueText", 11111},       {"afterMaxAttackPowerValueText", 22222},
    {"beforeMaxDefencePowerValueText", 11111},      {"afterMaxDefencePowerValueText", 22222},
    {"beforeMaxMagicAttackPowerValueText", 11111},  {"afterMaxMagicAttackPowerValueText", 22222},
    {"beforeMaxMagicDefencePowerValueText", 11111}, {"afterMaxMagicDefencePowerValueText", 22222}};

void CardStatus::SetLimitBreakConfirmViewType() {
  Set("beforeMaxLevelValueText", 11);
  Set("afterMaxLevelValueText", 22);
  Fill(maxStats);
}

void CardStatus::SetCardMergeDetailConfirmViewType() {
  SetBeforeLevelValueText(11, 22);
  SetAfterLevelValueText(11, 22);
  Fill(maxStats);
}

void CardStatus::SetCardDetailWeponViewType() {
  ShowDetails("武器とか防具の名前", "Rarity003Image", "Dummy/Wepon/", "001");
}
void CardStatus::SetCardDetailArtViewType() {
  ShowDetails("ナイトメアの名前", "Rarity005Image", "Dummy/Art/", "MonsterSmall001DummyImage");
}

// What weapon and art have in common. The stats bring neither name nor cost, so these are added
// here. Folder and picture are joined below the sheet's image root, as in
// "Image/Varek/Dummy/Wepon/001".
void CardStatus::ShowDetails(const char* name, const char* rarity, const std::string& folder, const char* picture) {
  Fill(grownStats);
  Set({.element = "cardNameValueText", .words = name});
  Set({"costValueText", 22, 33});
  SetImage("rarityImage", "Common/Icon/", rarity);
  SetImage("cardDetailImage", folder, picture);
  SetImage("cardAttributeIconImage", "Common/Other/", "AttributeWaterImage");
  SetEvolutionCountImage(3);
  SetLimitBreakCountImage(3);
}

void OneSkillDetailView::SetUI(const Model::Skill::SkillMstModel& skillMstModel) {
  skillNameText->SetText(skillMstModel->name);
  skillSpText->SetText(ValueText::Grouped(skillMstModel->sp));
  skillTypeText->SetText(skillMstModel->typeLabel);
  skillDescriptionText->SetText(skillMstModel->description);
  // This part may be left unset, unlike the four texts above, which are used without a check.
  if (medalExchangePart) medalExchangePart->SetActive(true);
}

void CardSkillStatus::SetUI(const CardModel& cardModel) {
  const auto& slots = cardModel.Slots();
  for (const auto& [view, skill] : {std::pair{Ref<OneSkillDetailView>(questSkillDetailView), slots.questSkillMstModel},
                                    {Ref<OneSkillDetailView>(mainSkillDetailView), slots.frontSkillMstModel},
                                    {Ref<OneSkillDetailView>(autoSkillDetailView), slots.autoSkillMstModel}}) {
    // A card without this skill hides its view. The view's own SetUI is skipped then, because it
    // reads through the skill.
    view->GetObject().SetActive(static_cast<bool>(skill));
    if (skill) view->SetUI(skill);
  }
  GetObject().SetActive(true);
}

// Only the quest's and the guild battle's own skill have separators in their numbers; those of two sides have none.
std::string CardSkillStatus::Write(const std::string& element, int number) const {
  // The test is for "gvgSupport" and not "gvg", so 1234 stays "1234" for
  // "gvgSupportSkillSpValueText" but is grouped for "gvgSkillSpValueText".
  const bool isPlain =
      element.starts_with("gvgSupport") || element.starts_with("before") || element.starts_with("after");
  return isPlain ? std::to_string(number) : ValueText::Grouped(number);
}

// Lets Set clear a text instead of complaining. ShowSide needs this for cards that lack a skill,
// and SetEvolutionViewType for its empty result.
bool CardSkillStatus::TakesNoWords(const std::string& element) const {
  return element == "gvgSupportSkillNameValueText" || element == "gvgSkillDetailValueText" ||
         element.ends_with("ResultValueText") || element.starts_with("before") || element.starts_with("after");
}

// Writes the chosen parts for each kind of skill; parts is a set of flags. Names are put together
// from kind and suffix, so Levels for "gvg" reaches "gvgSkillLevelValueText". Headings and Names
// share one element: with both flags the name would replace the heading.
void CardSkillStatus::Show(int parts, bool isAfter) {
  // These three lists follow the order of skillKinds and are read by the same index. A further
  // kind needs an entry in each.
  static constexpr const char* headings[] = {"クエストスキル", "決戦スキル", "決戦補助スキル"};
  static constexpr int maxLevels[] = {88, 13, 13}, uses[] = {12, 13, 13};
  for (int i = 0; const char* kind : skillKinds) {
    const std::string skill = std::string(kind) + "Skill";
    const auto set = [&](Part part, const char* suffix, const Value& value) {
      if (!(parts & part)) return;
      const std::string element = skill + suffix;
      // The copy carries the full name. It points into the local string above, so it may be used
      // only until this call ends.
      Value named = value;
      named.element = element.c_str();
      Set(named);
    };
    set(Headings, "NameValueText", {.words = headings[i]});
    set(Names, "NameValueText", {.words = "ほげほげ"});
    set(Levels, "LevelValueText", {.before = 66, .after = 77, .isAfter = isAfter});
    set(MaxLevels, "MaxLevelValueText", {.before = maxLevels[i]});
    set(Use, "SpValueText", {.before = uses[i]});
    set(Use, "NextLevelExpValueText", {.before = uses[i]});
    set(Times, "LeadTimeValueText", {.before = uses[i]});
    set(Times, "DurationTimeValueText", {.before = uses[i]});
    set(Areas, "AttackAreaValueText", {.words = "ほげほげ"});
    set(Details, "DetailValueText", {.words = "ほげほげ"});
    // The skill is the prefix here, so the percentage text is set along with the bar.
    if (parts & Gauges) SetExpPercentGaugeBar(50, 100, skill);
    i++;
  }
}

void CardSkillStatus::SetMaterialSelectionFooterView() {
  // At half full, the gauges that Show draws get bars 51.5 wide.
  SetGaugeSize(103, 16);
  Show(Headings | Levels | MaxLevels | Gauges);
}

void CardSkillStatus::SetEvolutionViewType() {
  Show(Levels | MaxLevels, true);
  // Translated here because Set writes a plain string as it is; only a Value has its words
  // translated.
  const std::string evolution = LocalizationManager::LocalizeScript("<color=#B42F00>進化</color>");
  Set("questSkillResultValueText", evolution);
  // Clears the text. TakesNoWords allows it for names that end in "ResultValueText".
  Set("gvgSkillResultValueText", std::string());
  Set("gvgSupportSkillResultValueText", evolution);
}

void CardSkillStatus::SetLimitBreakViewType() {
  SetGaugeSize(105.6f, 16);
  Show(Levels | MaxLevels | Gauges);
}

void CardSkillStatus::ShowBothSides(int parts) {
  for (const std::string side : {"before", "after"})
    for (const std::string skill : {"QuestSkill", "GvgSkill", "GvgSupportSkill"}) {
      // Written whatever the parts say; only Levels is looked at, in the next line. A full name is
      // "beforeQuestSkillMaxLevelValueText", and its side at the front also keeps the number free
      // of separators.
      Set(side + skill + "MaxLevelValueText", 88);
      if (parts & Levels) Set(side + skill + "LevelValueText", 88);
    }
}

void CardSkillStatus::SetLimitBreakConfirmViewType() {
  Show(Headings | Details);
  ShowBothSides(MaxLevels);
}

void CardSkillStatus::SetCardMergeDetailConfirmViewType() {
  // Show draws the gauges at this size; ShowBothSides then adds the levels of both sides, which
  // have elements of their own.
  SetGaugeSize(149, 16);
  Show(Headings | Gauges | Details);
  ShowBothSides(Levels | MaxLevels);
}

void CardSkillStatus::SetDeckSkillDetailConfirmViewType() {
  SetGaugeSize(204, 17);
  Show(Headings | Levels | MaxLevels | Use | Times | Gauges | Details);
}

void CardSkillStatus::SetCardDetailWeponViewType() { Show(Names | Levels); }

void CardSkillStatus::SetCommonCardSkillPopUpViewType() {
  SetGaugeSize(204, 17);
  Show(Names | Levels | MaxLevels | Use | Gauges | Areas | Details);
}

void CardSkillStatus::SetCommonArtSkillPopUpViewType() {
  Show(Names | Details);
  // Show could write these by Use and Times, but Use would also set the experience to the next
  // level, which this screen leaves alone.
  for (const char* kind : skillKinds) {
    Set(std::string(kind) + "SkillSpValueText", 11);
    Set(std::string(kind) + "SkillLeadTimeValueText", 22);
    Set(std::string(kind) + "SkillDurationTimeValueText", 33);
  }
}

void CardSkillStatus::SetDeckStatusConfirmViewType(const CardModel* baseCardModel, const CardModel& newCardModel) {
  // Without a card to compare with, the three parts for the side before are hidden and the null
  // pointer is never followed.
  for (const char* part : {"beforeQuestSkillParts", "beforeGvgSkillParts", "beforeGvgSupportSkillParts"})
    if (!baseCardModel) ObjectNamed(part).SetActive(false);
  if (baseCardModel) ShowSide("before", *baseCardModel);
  ShowSide("after", newCardModel);
}

void CardSkillStatus::ShowSide(const std::string& side, const CardModel& card) {
  // The side comes first in each name, as in "afterGvgSkillLevelValueText". That start is what
  // lets an empty name through in TakesNoWords.
  const auto show = [&](const char* skill, const std::string& name, int level) {
    Set(side + skill + "NameValueText", name);
    Set(side + skill + "LevelValueText", level);
  };
  // A missing skill gives an empty name, so the name of a card shown earlier doesn't stay behind.
  // The quest support line below takes the protector skill and doesn't ask first whether there is
  // one.
  show("QuestSkill", card.HasQuestSkill() ? card.QuestSkillName() : "", card.QuestSkillLevel());
  show("QuestSupportSkill", card.ProtectorSkillName(), card.ProtectorSkillLevel());
  show("GvgSkill", card.HasFrontSkill() ? card.FrontSkillName() : "", card.FrontSkillLevel());
  show("GvgSupportSkill", card.HasAutoSkill() ? card.AutoSkillName() : "", card.AutoSkillLevel());
}

}  // namespace Varek::View::CardMerge
