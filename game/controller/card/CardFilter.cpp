/*
 * Builds the predicates that decide which cards a list shows. Each family of switches in the
 * settings becomes one CardFilter, or none if it asks for nothing, and AllOf joins them so that a
 * card must pass each one. The three public filters, for owned cards, materials and the
 * collection, are different combinations of the same families. Switches within a column family
 * widen the choice, while further families narrow it.
 */
#include "game/controller/card/CardFilter.h"

#include "game/model/card/CardMstContainer.h"

namespace Varek::ControllerExtension::Card {

namespace {

using Settings = CardListExtensionModel;

// Families that are off are none, and cost nothing.
CardFilter AllOf(std::vector<CardFilter> families) {
  // An empty std::function would throw when called, so the families that are off must go before
  // the filter is built. If none is left, all cards pass. The result itself is never empty, so a
  // nested AllOf stays in the outer list.
  std::erase(families, nullptr);
  return [families = std::move(families)](const CardModel& card) {
    // The check stops at the first family that refuses, so the order of the list decides how often
    // the costly ones run.
    return std::ranges::all_of(families, [&](const CardFilter& passes) { return passes(card); });
  };
}

template <class Entry>
CardFilter ByColumn(const Settings::Switches<Entry>& family, int Data::Mst::CardMstRecord::* column) {
  // All off means no restriction, not an empty list. With two attributes on, a card passes if it
  // has either of them.
  if (Settings::IsAllOff(family)) return {};
  // The family is captured by value, because the filter may outlive the settings.
  return [=](const CardModel& card) { return Offers(family, card.Master().OrBlank().*column); };
}

// A family of two entries, "is" and "is not". Both together ask for as little as neither.
template <class Entry>
CardFilter ByState(const Settings::Switches<Entry>& family, CardFilter has) {
  // Relies on the key order of the map: the first entry is "is", the last is "is not", and the map
  // must not be empty. With true and false only cards that have the property pass; with false and
  // true only those that lack it.
  const bool is = family.begin()->second, isNot = family.rbegin()->second;
  if (is == isNot) return {};
  return [=](const CardModel& card) { return has(card) == is; };
}

bool IsAnniversary(const CardModel& card) { return card.Master().OrBlank().maxLevel == 1; }

CardFilter IsRefineByAttribute(const Settings& settings) {
  return ByColumn(settings.isAttributeTypeDic, &Data::Mst::CardMstRecord::attribute);
}

CardFilter IsRefineByWeaponType(const Settings& settings) {
  return ByColumn(settings.isWeaponTypeDic, &Data::Mst::CardMstRecord::cardDetailType);
}

CardFilter IsRefineByProtectorType(const Settings& settings) {
  return ByColumn(settings.isProtectorTypeDic, &Data::Mst::CardMstRecord::cardDetailType);
}

CardFilter IsRefineByRarity(const Settings& settings) {
  return ByColumn(settings.isRarityTypeDic, &Data::Mst::CardMstRecord::rarity);
}

CardFilter IsRefineByMaterialType(const Settings& settings) {
  using enum CardDetailType;
  // Indexed by the number of the material entry, so the order here must match that enum, and an
  // entry beyond the seven would read past the end. The switches are carried over to detail types,
  // so that ByColumn can compare them with the master column.
  static constexpr CardDetailType detailTypes[] = {
      WeaponMergeMaterial,    ProtectorMergeMaterial,  ArtMergeMaterial,           FrontSkillMergeMaterial,
      AutoSkillMergeMaterial, QuestSkillMergeMaterial, ProtectorSkillMergeMaterial};
  Settings::Switches<CardDetailType> family;
  for (const auto [entry, isOn] : settings.isMaterialTypeDic) family[detailTypes[static_cast<int>(entry)]] = isOn;
  return ByColumn(family, &Data::Mst::CardMstRecord::cardDetailType);
}

CardFilter IsRefineByLockType(const Settings& settings) {
  const CardFilter passes = ByState(settings.isLockTypeDic, &CardModel::IsProtect);
  if (!passes) return {};
  // A card without a record of its own can't be locked or unlocked, so it passes either way.
  return [=](const CardModel& card) { return !card.DataModel() || passes(card); };
}

CardFilter IsRefineByRaidSpecialEffectType(const Settings& settings) {
  if (settings.isRaidSpecialEffectAllOff()) return {};
  return ByState(settings.isRaidSpecialEffectTypeDic, &CardModel::IsRaidSpecialEffect);
}

CardFilter IsRefineByCardType(const Settings& settings) {
  return [kind = settings.refineCardType](const CardModel& card) { return IsOfKind(card.CardType(), kind); };
}

// Keeps cards of which the list holds another copy. If data ids 11 and 12 share a unique id, both
// pass; a single card 13 finds only itself and is dropped. Either switch turns this on, and the
// filter doesn't tell weapons from arts.
CardFilter IsRefineByLimitBreakSameOnly(const Settings& settings, const CardModels& all) {
  if (!settings.isLimitBreakSameWeaponOnly && !settings.isLimitBreakSameArtOnly) return {};
  std::multimap<int, int> copies;
  // Built once for the whole list, so that each card needs only a lookup and not another pass over
  // all cards.
  for (const auto& card : all) copies.emplace(card->CardUniqueId(), card->CardDataId());
  return [copies = std::move(copies)](const CardModel& card) {
    const auto [first, last] = copies.equal_range(card.CardUniqueId());
    return std::any_of(first, last, [&](const auto& copy) { return copy.second != card.CardDataId(); });
  };
}

CardFilter ByWeaponSkills(const Settings& settings) {
  return AllOf(
      {IsRefineByWeponBuffDebuffEffect(settings), IsRefineByMaxTergetNum(settings), IsRefineByFreeWord(settings)});
}

CardFilter ByLimitBreakSkill(const Settings& settings) {
  return AllOf({IsRefineByWeponLimitBreakSkillBase(settings), IsRefineByWeponLimitBreakSkillEffect(settings)});
}

CardFilter ByProtectorSkills(const Settings& settings) {
  return AllOf({IsRefineByProtectorAttribute(settings), IsRefineByProtectorWeponType(settings),
                IsRefineByProtectorSetEffectType(settings)});
}

// What the cards at hand and the cards among materials share, the cheap families first.
CardFilter CommonFilter(const Settings& settings) {
  return AllOf({IsRefineByAttribute(settings), IsRefineByWeaponType(settings), IsRefineByProtectorType(settings),
                IsRefineByRarity(settings), IsRefineByLockType(settings),
                ByState(settings.isSpecialEffectTypeDic, &CardModel::IsSpecialEffect),
                ByState(settings.isInfiniteEvolutionTypeDic, &CardModel::IsInfiniteEvolution),
                ByState(settings.isWeaponAnniversaryTypeDic, IsAnniversary), IsRefineByWeponAutoSkill(settings),
                ByLimitBreakSkill(settings), ByProtectorSkills(settings), IsRefineByNightmareEffectType(settings),
                ByWeaponSkills(settings)});
}

// Weapons in the collection that lack a skill are not simply refused by the searches on it.
// Without a limit break skill, a weapon passes unless the Quest or Gvg base is switched on.
// Without a quest or a front skill, it skips the search of the weapon skills. An auto skill,
// however, is required.
CardFilter CollectedWeaponFilter(const Settings& settings) {
  using enum CardRefineWeponLimitBreakSkillBaseType;
  const auto& bases = settings.CardRefineWeponLimitBreakSkillBaseTypeDic;
  const bool needsLimitBreakSkill = Settings::IsOn(bases.at(Quest)) || Settings::IsOn(bases.at(Gvg));
  const auto limitBreak = [=, passes = ByLimitBreakSkill(settings)](const CardModel& card) {
    return card.HasLimitBreakSkill() ? passes(card) : !needsLimitBreakSkill;
  };
  const auto skills = [passes = ByWeaponSkills(settings)](const CardModel& card) {
    return card.QuestSkillMstId() == 0 || card.FrontSkillMstId() == 0 || passes(card);
  };
  return AllOf({IsRefineByWeaponType(settings), &CardModel::HasAutoSkill, IsRefineByWeponAutoSkill(settings),
                limitBreak, skills});
}

// A page shows only cards that have the skills it is about: protectors need a protector skill, and
// arts need both a Gvg and a quest art. Pages of other types add no condition.
CardFilter CollectionPageFilter(const Settings& settings, CardType page) {
  switch (page) {
    case CardType::Weapon: return CollectedWeaponFilter(settings);
    case CardType::Protector:
      return AllOf({IsRefineByProtectorType(settings), &CardModel::HasProtectorSkill, ByProtectorSkills(settings)});
    case CardType::Art:
      return AllOf({&CardModel::HasGvgArt, &CardModel::HasQuestArt, IsRefineByNightmareEffectType(settings)});
    default: return AllOf({});
  }
}

// Makes a copy of the card with its skills and arts looked up by the ids that the card bears, so
// that the text searches have something to read. The copy has no data record.
CardModel WithSkillsAndArts(const CardModel& card, const CardMstContainer& masters) {
  const auto find = []<class Slot>(const Model::Mst::MstSnapshot<Slot>& table, int id) {
    // Id 0 stands for "no skill" and gives a blank slot without a lookup.
    return id ? table.Find(id) : Slot();
  };
  const auto& skills = masters.SkillMstModelList();
  return {
      {},
      card.Master(),
      {find(skills, card.FrontSkillMstId()), find(skills, card.AutoSkillMstId()), find(skills, card.QuestSkillMstId()),
       find(masters.ArtMstModelList(), card.ArtMstId()), find(masters.ArtMstModelList(), card.QuestArtMstId()),
       find(masters.ProtectorSkillMstModelList(), card.ProtectorSkillMstId()),
       find(masters.LimitBreakSkillMstModelList(), card.LimitBreakSkillMstId())}};
}

}  // namespace

bool IsOfKind(CardType type, CardType refineCardType) {
  using enum CardType;
  // Merge materials take in skill and limit break materials too, None admits all types, and Art
  // admits only arts.
  if (refineCardType == MergeMaterial)
    return type == MergeMaterial || type == SkillMaterial || type == LimitBreakMaterial;
  return refineCardType == None || (refineCardType == Art && type == Art);
}

// baseCardModelList should be the list before it is narrowed, or a copy that another filter has
// removed would no longer count as a copy.
CardFilter OwnedCardFilter(const Settings& settings, const CardModels& baseCardModelList) {
  return AllOf({IsRefineByCardType(settings), IsRefineByMaterialType(settings),
                IsRefineByRaidSpecialEffectType(settings), IsRefineByLimitBreakSameOnly(settings, baseCardModelList),
                CommonFilter(settings)});
}

CardFilter MaterialCardFilter(const Settings& settings) {
  return AllOf({ByState(settings.isProtectorAnniversaryTypeDic, IsAnniversary), CommonFilter(settings)});
}

CardFilter CollectionFilter(const Settings& settings, CardType page) {
  // The masters are fetched once and kept in the filter, not once for each card. The page filter
  // stands last below, so skills are looked up only for cards that have passed the cheaper
  // families.
  const auto ofPage = [passes = CollectionPageFilter(settings, page), masters = CardMstContainer()](
                          const CardModel& card) { return passes(WithSkillsAndArts(card, masters)); };
  return AllOf({IsRefineByAttribute(settings), IsRefineByRarity(settings), IsRefineByCardType(settings), ofPage});
}

}  // namespace Varek::ControllerExtension::Card
