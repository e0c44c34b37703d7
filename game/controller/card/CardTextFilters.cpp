/*
 * Builds card filters that judge a card by the wording of its skills and arts. Each IsRefineBy
 * function reads its part of the settings and returns an empty CardFilter when that part is all
 * off, otherwise a lambda that owns its compiled patterns, so testing a card compiles nothing. In
 * most families one chosen entry is enough. Buffs and debuffs need all chosen entries, target
 * counts rule out ranges, and free words can also ask for a level; for these three, SkillKinds
 * decides which skills of the card are read.
 */
#include "engine/data/Regex.h"
#include "engine/data/Text.h"
#include "game/config/ViewDefine.h"
#include "game/controller/card/CardFilter.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::ControllerExtension::Card {

namespace {

using Settings = CardListExtensionModel;
using Words = std::vector<std::string>;

// Patterns that are searched for anywhere, whatever the case. An empty text matches none. A pattern that denies a word
// has to see all lines: arts are described on several.
class Patterns {
 public:
  static Patterns OfWords(const std::string& text) { return Patterns(ViewDefine::GetSplitString(text)); }
  // Meant for AnyMatches: "a,b" becomes two patterns, of which either will do.
  static Patterns OfAlternatives(const std::string& text) { return Patterns(Split(text, ",")); }

  // Without patterns all_of is true, so a search that has no words accepts every text but an empty
  // one.
  bool AllMatch(std::string_view text) const {
    return !text.empty() && std::ranges::all_of(patterns, [&](const Regex& pattern) { return pattern.IsMatch(text); });
  }
  bool AnyMatches(std::string_view text) const {
    return !text.empty() && std::ranges::any_of(patterns, [&](const Regex& pattern) { return pattern.IsMatch(text); });
  }

 private:
  explicit Patterns(const Words& words) {
    for (const std::string& word : words) {
      try {
        patterns.emplace_back("(?is)" + word);
      } catch (const std::invalid_argument&) {
        // \Q makes the rest of the pattern literal. "ATK(" has an unclosed bracket, throws above,
        // and is then searched for just as it is written.
        patterns.emplace_back("(?i)\\Q" + word);  // a translated label that is no pattern means itself
      }
    }
  }

  std::vector<Regex> patterns;
};

// Several searches, of which one has to find all its words.
struct Searches {
  void Add(const std::string& text) { searches.push_back(Patterns::OfWords(text)); }
  bool Find(std::string_view text) const {
    // Without searches this is false. A filter built from nothing would refuse every card, which
    // is why the callers return early when their family is off.
    return std::ranges::any_of(searches, [&](const Patterns& words) { return words.AllMatch(text); });
  }

  std::vector<Patterns> searches;
};

// IsOn judges the text itself, so the text of an entry serves both as its switch and as the words
// to search for.
template <class Entry>
std::vector<Entry> EntriesOn(const Settings::Texts<Entry>& family) {
  std::vector<Entry> entries;
  for (const auto& [entry, text] : family)
    if (Settings::IsOn(text)) entries.push_back(entry);
  return entries;
}

template <class Entry>
Searches SearchesOf(const Settings::Texts<Entry>& family) {
  Searches searches;
  for (const Entry entry : EntriesOn(family)) searches.Add(family.at(entry));
  return searches;
}

template <class Entry>
CardFilter ByText(const Settings::Texts<Entry>& family, const std::string& (CardModel::*text)() const) {
  if (Settings::IsAllOff(family)) return {};
  // The searches are built here and moved into the lambda, and the member pointer is copied, so
  // the filter doesn't depend on the settings staying alive.
  return [=, searches = SearchesOf(family)](const CardModel& card) { return searches.Find((card.*text)()); };
}

// An entry's fixed text, and in most languages the English one too, as some skills are not translated.
template <class Entry>
Words FixedTexts(std::string (*textOf)(Entry, bool), Entry entry) {
  const LanguageType language = LocalizationManager::Language();
  if (language == LanguageType::JP || language == LanguageType::EN) return {textOf(entry, false)};
  return {textOf(entry, false), textOf(entry, true)};
}

// The skills of a weapon that the player wants searched.
class SkillKinds {
 public:
  explicit SkillKinds(const Settings& settings) {
    using Model::Card::CardSlots;
    static constexpr std::pair<CardRefineSkillKindType, Slot> all[] = {
        {CardRefineSkillKindType::Quest, &CardSlots::questSkillMstModel},
        {CardRefineSkillKindType::Front, &CardSlots::frontSkillMstModel},
        {CardRefineSkillKindType::Auto, &CardSlots::autoSkillMstModel}};
    // With no kind chosen all three slots are searched; with only Quest chosen, just the quest
    // skill.
    for (const auto& [kind, slot] : all)
      if (settings.isCardRefineSkillKindTypeDicAllOff() || Settings::IsOn(settings.CardRefineSkillKindTypeDic.at(kind)))
        slots.push_back(slot);
  }

  bool Any(const CardModel& card, const auto& holds) const {
    return std::ranges::any_of(slots, [&](Slot slot) { return holds((card.Slots().*slot).OrBlank()); });
  }
  // Holds everywhere if it fails nowhere. A slot without a skill is tested through its blank model
  // too, not skipped.
  bool All(const CardModel& card, const auto& holds) const { return !Any(card, std::not_fn(holds)); }

 private:
  using Slot = Model::Skill::SkillMstModel Model::Card::CardSlots::*;
  std::vector<Slot> slots;
};

// A line break may be written as a backslash and an n, or as a carriage return; both become real
// newlines before the split. "\r\n" at most adds an empty line, which AllMatch refuses.
Words LinesOf(const std::string& text) { return Split(Replace(Replace(text, "\\n", "\n"), "\r", "\n"), "\n"); }

// What follows a "※" are notes.
std::string WithoutNotes(const std::string& description) {
  for (std::string& piece : Split(description, "※"))
    if (!piece.empty()) return std::move(piece);
  return "";
}

// A plain search for substrings that respects case, unlike Patterns.
bool ContainsAny(const std::string& text, const Words& words) {
  return std::ranges::any_of(words, [&](const std::string& word) { return text.find(word) != std::string::npos; });
}

// What the player has typed. A word with brackets asks for a skill's level: "(3)", or "(Ⅲ)" for this notation only.
class FreeWords {
 public:
  explicit FreeWords(const std::string& typed) {
    for (const std::string& word : ViewDefine::GetSplitString(typed)) {
      // One bracket is enough, ASCII or full-width, so an unfinished "(3" is also treated as a
      // level and not as a plain word.
      if (ContainsAny(word, {"(", ")", "（", "）"})) {
        AddLevel(word);
      } else {
        plainWords.push_back(word);
      }
    }
  }

  bool IsMatchFreeWord(const std::string& text) const {
    // Without plain words any text that isn't empty passes, so typing just "(3)" leaves the
    // decision to the level.
    return !text.empty() && (plainWords.empty() || ContainsAny(text, plainWords));
  }
  bool IsMatchSkillLevel(const std::string& skillName) const {
    return !skillName.empty() && (!asksForLevel || ContainsAny(skillName, levelNotations));
  }

 private:
  void AddLevel(const std::string& word) {
    // Built once and kept for the whole run. The group is not greedy and only the first match is
    // used, so "(3)(5)" asks for 3.
    static const Regex& enclosed = *new Regex("[(（](.*?)[)）]");
    // Set before the match is tested: a word with an unfinished bracket still asks for a level but
    // adds no notation, and if no other word adds one, no skill name passes.
    asksForLevel = true;
    const auto matches = enclosed.Matches(word);
    if (matches.empty()) return;
    const std::string_view asked = matches.front().groups.back();
    for (int level = 1; level < std::ssize(ViewDefine::StringSkillLevelDic); level++)
      for (const char* notation : ViewDefine::StringSkillLevelDic[level])
        if (ParseInt(asked) == level || asked == notation) levelNotations.push_back(notation);
  }

  Words plainWords, levelNotations;
  bool asksForLevel = false;
};

// A number of targets, which does not count where it is only the end of a range: "2体" in "1～2体".
class TargetCount {
 public:
  explicit TargetCount(CardRefineMaxTargetNumberType entry) {
    using enum CardRefineMaxTargetNumberType;
    for (const std::string& text : FixedTexts(Settings::GetMaxTergetNumText, entry))
      wanted.push_back(Patterns::OfAlternatives(text));
    // Three can end two ranges, so it gets two entries here. The other counts get none, and the
    // none_of in IsIn is then true for them.
    for (const auto [count, range] : {std::pair(Two, One_Two), {Three, One_Three}, {Three, Two_Three}})
      if (count == entry) ranges.push_back(Patterns::OfAlternatives(Settings::GetMaxTergetNumText(range, false)));
  }

  bool IsIn(const std::string& description) const {
    const auto matches = [&](const Patterns& texts) { return texts.AnyMatches(description); };
    return std::ranges::any_of(wanted, matches) && std::ranges::none_of(ranges, matches);
  }

 private:
  std::vector<Patterns> wanted, ranges;
};

}  // namespace

CardFilter IsRefineByWeponAutoSkill(const Settings& settings) {
  if (settings.isWeponAutoSkillAllOff()) return {};
  Searches names;
  for (const auto entry : EntriesOn(settings.CardRefineWeponAutoSkillTypeDic))
    for (const std::string& name : FixedTexts(Settings::GetWeponAutoSkillText, entry)) names.Add(name);
  return [=](const CardModel& card) { return names.Find(card.AutoSkillName()); };
}

CardFilter IsRefineByWeponLimitBreakSkillBase(const Settings& settings) {
  auto family = settings.CardRefineWeponLimitBreakSkillBaseTypeDic;
  // Has to be tested before None is taken out below. Otherwise None chosen alone would look like
  // an unused family and no filter would result.
  if (Settings::IsAllOff(family)) return {};
  // None asks for the absence of a skill, so its text must not become a search word. It is
  // switched off in the local copy and remembered. With None alone, searches is empty: cards with
  // such a skill fail and those without pass.
  const bool takesNone = Settings::IsOn(std::exchange(family[CardRefineWeponLimitBreakSkillBaseType::None], ""));
  return [=, searches = SearchesOf(family)](const CardModel& card) {
    return card.HasLimitBreakSkill() ? searches.Find(card.LimitBreakSkillDescription()) : takesNone;
  };
}

CardFilter IsRefineByWeponLimitBreakSkillEffect(const Settings& settings) {
  return ByText(settings.CardRefineWeponLimitBreakSkillEffectTypeDic, &CardModel::LimitBreakSkillDescription);
}

CardFilter IsRefineByProtectorAttribute(const Settings& settings) {
  return ByText(settings.CardRefineProtectorAttributeDic, &CardModel::ProtectorSkillDescription);
}

CardFilter IsRefineByProtectorWeponType(const Settings& settings) {
  return ByText(settings.CardRefineProtectorWeponTypeDic, &CardModel::ProtectorSkillName);
}

CardFilter IsRefineByProtectorSetEffectType(const Settings& settings) {
  if (settings.isProtectorSetEffectTypeAllOff()) return {};
  return [searches = SearchesOf(settings.CardRefineProtectorSetEffectTypeDic),
          bySeries = std::map<int, bool>()](const CardModel& card) mutable {
    // Many cards can share a series, so its verdict is kept and the repositories are asked once
    // per series. try_emplace enters false for a new series, and the assignment below replaces it;
    // an unknown series stays false without its skill being read.
    const auto [known, isNew] = bySeries.try_emplace(card.SetEffectSeriesId());
    if (!isNew) return known->second;
    const auto series = SetEffectSeriesMstModelRepository::GetContainsSetEffectSeriesId(card.SetEffectSeriesId());
    return known->second =
               series &&
               searches.Find(Model::Skill::SkillMstModelRepository::GetBySkillId(series->skillMstId)->description);
  };
}

CardFilter IsRefineByNightmareEffectType(const Settings& settings) {
  if (settings.isNightmareEffectTypeAllOff()) return {};
  return [searches = SearchesOf(settings.CardRefineNightmareEffectTypeDic)](const CardModel& card) {
    // Either art is enough, and a word that stands only in a note behind the main text doesn't
    // count.
    return searches.Find(WithoutNotes(card.GvGArtDescription())) ||
           searches.Find(WithoutNotes(card.QuestArtDescription()));
  };
}

// Unlike in the other families, one skill has to have all the chosen effects, each on some line.
CardFilter IsRefineByWeponBuffDebuffEffect(const Settings& settings) {
  if (settings.isBuffDebuffTypeAllOff()) return {};
  std::vector<Searches> effects;
  for (const auto entry : EntriesOn(settings.CardRefineBuffDebuffWeaponTypeDic)) {
    Searches& effect = effects.emplace_back();
    // Up to two languages go into one effect as separate searches, so a match in either satisfies
    // it.
    for (const std::string& text : FixedTexts(Settings::GetWeponBuffDebuffSkillEffectTypeText, entry)) effect.Add(text);
  }
  const auto hasAll = [effects](const auto& skill) {
    const Words lines = LinesOf(skill.description);
    return std::ranges::all_of(effects, [&](const Searches& effect) {
      // Lines are searched one at a time, so the words of one effect have to stand on the same
      // line, while different effects may be found on different lines.
      return std::ranges::any_of(lines, [&](const std::string& line) { return effect.Find(line); });
    });
  };
  // Any receives the whole test, so effects spread over two skills of a card don't add up.
  return [=, kinds = SkillKinds(settings)](const CardModel& card) { return kinds.Any(card, hasAll); };
}

CardFilter IsRefineByMaxTergetNum(const Settings& settings) {
  if (settings.isMaxTargetNumberTypeAllOff()) return {};
  std::vector<TargetCount> counts;
  for (const auto entry : EntriesOn(settings.CardRefineMaxTargetNumberTypeDic)) counts.emplace_back(entry);
  const auto hasAny = [counts](const auto& skill) {
    return std::ranges::any_of(counts, [&](const TargetCount& count) { return count.IsIn(skill.description); });
  };
  return [=, kinds = SkillKinds(settings)](const CardModel& card) { return kinds.Any(card, hasAny); };
}

// Where the player has chosen kinds of skills, each of them has to have one of the words.
CardFilter IsRefineByFreeWord(const Settings& settings) {
  if (settings.isWeponQuestSkillAllOff()) return {};
  return [words = FreeWords(settings.SearchString), kinds = SkillKinds(settings),
          isAnyEnough = settings.isCardRefineSkillKindTypeDicAllOff()](const CardModel& card) {
    const auto hasWord = [&](const auto& skill) {
      return words.IsMatchFreeWord(skill.name) || words.IsMatchFreeWord(skill.description);
    };
    const auto hasLevel = [&](const auto& skill) { return words.IsMatchSkillLevel(skill.name); };
    // Word and level are tested separately, so different skills may meet them: the word may stand
    // in the quest skill and the level in the name of the auto skill.
    return (isAnyEnough ? kinds.Any(card, hasWord) : kinds.All(card, hasWord)) && kinds.Any(card, hasLevel);
  };
}

}  // namespace Varek::ControllerExtension::Card
