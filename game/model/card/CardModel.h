/*
 * Gives features one read interface over three sources: the player's record, the master row and
 * the models in the slots. Most getters pass through Data, Row, Step or Custom, which put a blank
 * record in place of a missing one, so callers needn't test first. Stats and skill levels come
 * from the record, while names and descriptions come from the master and the slots. The growth
 * checks write their answers into the card, and the cache getters read them back, so a check has
 * to run before its cache means anything. Screens also leave their own marks on the card through
 * plain setters.
 */
#pragma once
#include "engine/render/Material.h"
#include "engine/render/Sprite.h"
#include "game/model/card/CardDataModel.h"
#include "game/model/card/CardMstModel.h"
#include "game/model/card/CardSlots.h"
#include "game/model/nightmare_search/NightmareSearchMstModel.h"

namespace Varek::View::Character {
// Declared without its entries, which is enough for the cast in WeaponType. A scoped enum has int
// beneath it unless told otherwise, so the full definition must not name another type.
enum class WeaponType;
}

namespace Varek::Model::Item {
// Only pointers to it are used here, so the declaration spares this header the item model's own
// header.
class ItemModel;
}

namespace Varek::Model::Card {

// Declared ahead of the class because CardModels is needed in the signatures inside it.
class CardModel;
using CardModels = std::vector<Ptr<CardModel>>;

// A card as every feature sees it, in a Ptr: a weapon, protector, nightmare or material. It joins the player's record
// with the master and what fills its slots; whatever of these is missing reads as 0 or empty. It is made for one use
// and never refreshed.
//
//   MakePtr<CardModel>(data, master, slots)     one at hand or in the warehouse
//   MakePtr<CardModel>(CardDataModel(), master) one that the player needn't have
//   CardModel::Preview(master, slots)           as it can be before any limit break
class CardModel {
 public:
  // None is 0 and is what a new model starts with.
  enum class EquipDeckType { None, Main, Sub };
  // All is 0 and therefore also the value before any check has run.
  enum class skillCustomizeErrorType { All, OnlyText, MaterialShortage };
  // The skills that have levels of their own.
  enum class SkillSlot { Front, Auto, Quest, Protector };
  // Level, limit and experience of one skill, copied out of the record. The zero defaults are what
  // an unknown slot gives.
  struct SkillProgress {
    int level{}, maxLevel{}, exp{}, expPercent{};
  };

  using Items = std::vector<Ptr<Item::ItemModel>>;
  using SearchTerms = std::vector<NightmareSearch::NightmareSearchTermsMstModel>;

  // Both the test for a fully broken card and the top level of the limit break skill rest on this
  // number.
  static constexpr int MaxLimitBreakCount = 4;

  // Takes its parts by value and moves them in, so a caller that is done with its own can move
  // them too. Leaving out the slots gives a card with no skills, arts or growth steps filled in.
  CardModel(CardDataModel cardDataModel, CardMstModel cardMstModel, CardSlots slots = {})
      : cardDataModel(std::move(cardDataModel)), cardMstModel(std::move(cardMstModel)), slots(std::move(slots)) {}
  // Without a master it has nothing at all.
  static Ptr<CardModel> Preview(const CardMstModel& cardMstModel, CardSlots slots);

  // These three give the parts themselves, for code that builds another model or needs a field
  // without a getter. The references are good only as long as this model, and the data model's
  // content changes with the setters below.
  const CardDataModel& DataModel() const { return cardDataModel; }
  const CardMstModel& Master() const { return cardMstModel; }
  const CardSlots& Slots() const { return slots; }

  // What the card is.
  int CardMstId() const { return cardDataModel ? Data().cardMstId : Row().cardMstId; }
  // From here down the values come from the master row alone, so they can be read for a card that
  // the player doesn't have.
  int CardUniqueId() const { return Row().cardUniqueId; }
  const std::string& Name() const { return Row().name; }
  const std::string& ShortName() const { return Row().shortName; }
  const std::string& Description() const { return Row().description; }
  const std::string& ResourceName() const { return Row().resourceName; }
  const std::string& AssetBundleName() const { return Row().assetBundleName; }
  // The row stores plain numbers and the cast doesn't check them, so a switch on the result should
  // allow for a value outside the enum. Without a master it is the value 0.
  Card::CardType CardType() const { return static_cast<Card::CardType>(Row().cardType); }
  Card::CardDetailType CardDetailType() const { return static_cast<Card::CardDetailType>(Row().cardDetailType); }
  auto WeaponType() const { return static_cast<View::Character::WeaponType>(Row().weaponType); }
  CardAttribute Attribute() const { return static_cast<CardAttribute>(Row().attribute); }
  CardShaderType ShaderType() const { return static_cast<CardShaderType>(Row().shaderType); }
  int Rarity() const { return Row().rarity; }  // a CardRarity
  // Takes each evolution as one step of rarity: a card of rarity 5 at evolution level 2 began at
  // 3.
  int OriginalRarity() const { return Rarity() - EvolutionLevel(); }
  int Kind() const { return Row().kind; }
  int SetEffectSeriesId() const { return Row().setEffectSeriesId; }
  int GiveItemMstId() const { return Row().giveItemMstId; }
  int MedalCount() const { return Row().medalCount; }
  int DefaultSellPrice() const { return Row().defaultSellPrice; }
  int EvolutionLevel() const { return Row().evolutionLevel; }
  int MaxEvolutionLevel() const { return Row().maxEvolutionLevel; }
  int DeckCost() const { return Row().deckCost; }
  int DeckDuplicateType() const { return Row().deckDuplicateType; }
  int MaterialSkillExp() const { return Row().materialSkillExp; }
  int LimitBreakLevel() const { return Row().limitBreakLevel; }
  bool IsInfiniteEvolution() const { return Row().isInfiniteEvolution; }
  bool IsParameterCustomEnabled() const { return Row().isParameterCustomEnabled; }
  bool IsSkillCustomEnabled() const { return Row().isSkillCustomEnabled; }
  bool IsLimitBreakDisable() const { return Row().isLimitBreakDisable; }
  bool IsRelease() const { return Row().isRelease; }

  // The player's copy of it.
  bool HasCardData() const { return cardDataModel.IsOwned(); }  // false in the warehouse
  // Asked of the data model and not of the record, unlike the getters that follow.
  int CardStorageDataId() const { return cardDataModel.CardStorageDataId(); }
  // This and the getters below read the record, and give 0, false or empty text when there is
  // none.
  int CardDataId() const { return Data().cardDataId; }
  int Level() const { return Data().level; }
  int Exp() const { return Data().exp; }
  int LevelupExp() const { return Data().levelupExp; }
  int CardExpPercent() const { return Data().cardExpPercent; }
  int LimitBreakCount() const { return Data().limitBreakCount; }
  int Status() const { return Data().status; }
  int OpenedStoryStep() const { return Data().openedStoryStep; }
  bool IsDeck() const { return Data().isDeck; }
  bool IsLeaderCard() const { return Data().isLeaderCard; }
  bool IsProtect() const { return Data().isProtect; }
  bool IsNightmareSearch() const { return Data().isNightmareSearch; }
  // The time at which the record was created, as text. Don't keep the reference across
  // SetIsProtect or SetNightmareSearch, which replace the record.
  const std::string& AvailableTime() const { return Data().createdTime; }
  // The two costs count only for a card at hand. One in the warehouse gives 0 whatever its record
  // says, so 0 doesn't mean that growth is free.
  int BaseMergeCost() const { return HasCardData() ? Data().baseMergeCost : 0; }
  int BaseLimitBreakCost() const { return HasCardData() ? Data().baseLimitBreakCost : 0; }
  // The record's limit wins, since it can differ from the master's. Only a card without a record
  // falls back to the master.
  int MaxLevel() const { return cardDataModel ? Data().maxLevel : OriginalMaxLevel(); }
  // The master's own limit, whatever the player has done with the card. The test is needed as this
  // asks the master model directly and not through Row.
  int OriginalMaxLevel() const { return cardMstModel ? cardMstModel.OriginalMaxLevel() : 0; }
  // These change only this model, and only a card at hand. Storing the record is the caller's business.
  void SetIsProtect(bool value) { Change(&CardDataRecord::isProtect, value); }
  // Returns the changed record so that the caller can store it, and nothing if there is no record.
  std::optional<CardDataRecord> SetNightmareSearch(bool isNightmareSearch);

  // The stats as the server has them, and what customising has added.
  int Attack() const { return Data().attack; }
  int MagicAttack() const { return Data().magicAttack; }
  int Defence() const { return Data().defence; }
  int MagicDefence() const { return Data().magicDefence; }
  // What customising added is kept apart. The sums below don't add it, so a screen that wants it
  // must ask for it.
  int PlusAttack() const { return Data().plusAttack; }
  int PlusMagicAttack() const { return Data().plusMagicAttack; }
  int PlusDefence() const { return Data().plusDefence; }
  int PlusMagicDefence() const { return Data().plusMagicDefence; }
  // With an attack of 300 and a magic attack of 200 this is 500. The pairs below are sums of the
  // same four stats and serve as sort keys of the same names.
  int TotalAttack() const { return Attack() + MagicAttack(); }
  int TotalDefence() const { return Defence() + MagicDefence(); }
  // All four stats, each counted once.
  int TotalPower() const { return TotalAttack() + TotalDefence(); }
  int AttackDefence() const { return Attack() + Defence(); }
  int MagicAttackMagicDefence() const { return MagicAttack() + MagicDefence(); }
  int AttackMagicDefence() const { return Attack() + MagicDefence(); }
  int MagicAttackDefence() const { return MagicAttack() + Defence(); }

  // The stats at any level, and at MaxLevel.
  int StatAt(CardStat stat, int level) const { return cardMstModel ? cardMstModel.StatAt(stat, level) : 0; }
  // These come straight from the master row and don't depend on a level.
  int AddAttackValue() const { return Row().addAttackValue; }
  int AddMagicAttackValue() const { return Row().addMagicAttackValue; }
  int AddDefenceValue() const { return Row().addDefenceValue; }
  int AddMagicDefenceValue() const { return Row().addMagicDefenceValue; }
  // The four shorthands take any level and don't look at the record, so they also serve for
  // showing a level not yet reached.
  int CalcAttack(int currentLevel) const { return StatAt(CardStat::Attack, currentLevel); }
  int CalcMagicAttack(int currentLevel) const { return StatAt(CardStat::MagicAttack, currentLevel); }
  int CalcDefence(int currentLevel) const { return StatAt(CardStat::Defence, currentLevel); }
  int CalcMagicDefence(int currentLevel) const { return StatAt(CardStat::MagicDefence, currentLevel); }
  // Computed from the master at MaxLevel, so the limit is the record's if there is one. What
  // customising added has no part in it, so this needn't match the record's stat even at full
  // level.
  int MaxAttack() const { return CalcAttack(MaxLevel()); }
  int MaxMagicAttack() const { return CalcMagicAttack(MaxLevel()); }
  int MaxDefence() const { return CalcDefence(MaxLevel()); }
  int MaxMagicDefence() const { return CalcMagicDefence(MaxLevel()); }
  // The sums from here on mirror TotalAttack to MagicAttackDefence, but with the stats at full
  // level.
  int MaxAttackTotalPower() const { return MaxAttack() + MaxMagicAttack(); }
  int MaxDefenceTotalPower() const { return MaxDefence() + MaxMagicDefence(); }
  // Each part calls MaxLevel and StatAt again, so sorting a long list by this computes four stats
  // for each card compared.
  int MaxTotalPower() const { return MaxAttackTotalPower() + MaxDefenceTotalPower(); }
  int MaxAttackDefence() const { return MaxAttack() + MaxDefence(); }
  int MaxMagicAttackMagicDefence() const { return MaxMagicAttack() + MaxMagicDefence(); }
  int MaxAttackMagicDefence() const { return MaxAttack() + MaxMagicDefence(); }
  int MaxMagicAttackDefence() const { return MaxMagicAttack() + MaxDefence(); }

  // Lets code treat the four skills alike instead of naming each one's getters.
  SkillProgress ProgressOf(SkillSlot slot) const;
  bool IsMaxSkillLevel(SkillSlot slot) const;  // never for a card that is not at hand

  // Tells whether the slot was filled. An id from the master row alone doesn't make this true.
  bool HasFrontSkill() const { return static_cast<bool>(slots.frontSkillMstModel); }
  // Prefers the skill in the slot, which needn't be the one in the master row, and falls back to
  // the row when the slot is empty.
  int FrontSkillMstId() const { return HasFrontSkill() ? slots.frontSkillMstModel->skillMstId : Row().frontSkillMstId; }
  // The texts and numbers of the skill come from the slot, with no fallback to the master row.
  const std::string& FrontSkillName() const { return slots.frontSkillMstModel->name; }
  const std::string& FrontSkillDescription() const { return slots.frontSkillMstModel->description; }
  int FrontSkillCategory() const { return slots.frontSkillMstModel->category; }
  int FrontSkillSetEffectSeriesId() const { return slots.frontSkillMstModel->setEffectSeriesId; }
  int FrontSkillAttackEffect() const { return slots.frontSkillMstModel->attackEffect; }
  int FrontSkillSp() const { return slots.frontSkillMstModel->sp; }
  const std::string& FrontSkillResourceName() const { return slots.frontSkillMstModel->resourceName; }
  const std::string& FrontSkillTypeLabel() const { return slots.frontSkillMstModel->typeLabel; }
  // The same text as the type label, under the name that list code asks for.
  const std::string& FrontSkillRangeTypeString() const { return FrontSkillTypeLabel(); }
  // Level and experience come from the record and not from the slot. A card without a record can
  // therefore have a skill name and still be at level 0.
  int FrontSkillLevel() const { return Data().frontSkillLevel; }
  int FrontSkillMaxLevel() const { return Data().frontSkillMaxLevel; }
  int FrontSkillExp() const { return Data().frontSkillExp; }
  int FrontSkillExpPercent() const { return Data().frontSkillExpPercent; }
  bool IsMaxFrontSkillLevel() const { return IsMaxSkillLevel(SkillSlot::Front); }

  // The automatic skill follows the pattern of the front skill: id from slot or row, texts from
  // the slot, progress from the record.
  bool HasAutoSkill() const { return static_cast<bool>(slots.autoSkillMstModel); }
  int AutoSkillMstId() const { return HasAutoSkill() ? slots.autoSkillMstModel->skillMstId : Row().autoSkillMstId; }
  const std::string& AutoSkillName() const { return slots.autoSkillMstModel->name; }
  const std::string& AutoSkillDescription() const { return slots.autoSkillMstModel->description; }
  int AutoSkillCategory() const { return slots.autoSkillMstModel->category; }
  int AutoSkillSetEffectSeriesId() const { return slots.autoSkillMstModel->setEffectSeriesId; }
  int AutoSkillAttackEffect() const { return slots.autoSkillMstModel->attackEffect; }
  int AutoSkillSp() const { return slots.autoSkillMstModel->sp; }
  const std::string& AutoSkillResourceName() const { return slots.autoSkillMstModel->resourceName; }
  const std::string& AutoSkillTypeLabel() const { return slots.autoSkillMstModel->typeLabel; }
  const std::string& AutoSkillRangeTypeString() const { return AutoSkillTypeLabel(); }
  // Only this skill has such a field; the front and quest groups have no counterpart.
  int AutoSkillPercentageType() const { return slots.autoSkillMstModel->autoSkillPercentageType; }
  int AutoSkillLevel() const { return Data().autoSkillLevel; }
  int AutoSkillMaxLevel() const { return Data().autoSkillMaxLevel; }
  int AutoSkillExp() const { return Data().autoSkillExp; }
  int AutoSkillExpPercent() const { return Data().autoSkillExpPercent; }
  bool IsMaxAutoSkillLevel() const { return IsMaxSkillLevel(SkillSlot::Auto); }

  // Same pattern again. A change to how one of the three groups falls back should be made in all
  // of them.
  bool HasQuestSkill() const { return static_cast<bool>(slots.questSkillMstModel); }
  int QuestSkillMstId() const { return HasQuestSkill() ? slots.questSkillMstModel->skillMstId : Row().questSkillMstId; }
  const std::string& QuestSkillName() const { return slots.questSkillMstModel->name; }
  const std::string& QuestSkillDescription() const { return slots.questSkillMstModel->description; }
  int QuestSkillCategory() const { return slots.questSkillMstModel->category; }
  int QuestSkillSetEffectSeriesId() const { return slots.questSkillMstModel->setEffectSeriesId; }
  int QuestSkillAttackEffect() const { return slots.questSkillMstModel->attackEffect; }
  int QuestSkillSp() const { return slots.questSkillMstModel->sp; }
  const std::string& QuestSkillResourceName() const { return slots.questSkillMstModel->resourceName; }
  const std::string& QuestSkillTypeLabel() const { return slots.questSkillMstModel->typeLabel; }
  const std::string& QuestSkillRangeTypeString() const { return QuestSkillTypeLabel(); }
  int QuestSkillLevel() const { return Data().questSkillLevel; }
  int QuestSkillMaxLevel() const { return Data().questSkillMaxLevel; }
  int QuestSkillExp() const { return Data().questSkillExp; }
  int QuestSkillExpPercent() const { return Data().questSkillExpPercent; }
  bool IsMaxQuestSkillLevel() const { return IsMaxSkillLevel(SkillSlot::Quest); }

  bool HasProtectorSkill() const { return static_cast<bool>(slots.protectorSkillMstModel); }
  // Read from the master row even when the slot is filled, unlike the three skills above.
  int ProtectorSkillMstId() const { return Row().protectorSkillMstId; }
  // The slot holds another kind of model here, and OrBlank gives empty text for a card that has no
  // protector skill.
  const std::string& ProtectorSkillName() const { return slots.protectorSkillMstModel.OrBlank().name; }
  const std::string& ProtectorSkillDescription() const { return slots.protectorSkillMstModel.OrBlank().description; }
  int ProtectorSkillAttribute() const { return slots.protectorSkillMstModel.OrBlank().attribute; }
  int ProtectorSkillCardDetailType() const { return slots.protectorSkillMstModel.OrBlank().cardDetailType; }
  int ProtectorSkillRate() const { return slots.protectorSkillMstModel.OrBlank().rate; }
  // Progress comes from the record, as with the other skills, so it is there whether or not the
  // slot is filled.
  int ProtectorSkillLevel() const { return Data().protectorSkillLevel; }
  int ProtectorSkillMaxLevel() const { return Data().protectorSkillMaxLevel; }
  int ProtectorSkillExp() const { return Data().protectorSkillExp; }
  int ProtectorSkillExpPercent() const { return Data().protectorSkillExpPercent; }
  bool IsMaxProtectorSkillLevel() const { return IsMaxSkillLevel(SkillSlot::Protector); }

  bool HasLimitBreakSkill() const { return static_cast<bool>(slots.limitBreakSkillMstModel); }
  // Takes the id from the slot if it is filled, otherwise from the master row.
  int LimitBreakSkillMstId() const;
  const std::string& LimitBreakSkillName() const { return slots.limitBreakSkillMstModel.OrBlank().name; }
  const std::string& LimitBreakSkillDescription() const { return slots.limitBreakSkillMstModel.OrBlank().description; }
  // This skill gains no experience: its level is the number of limit breaks. A card broken twice
  // has it at 2 of 4, and an unbroken one at 0.
  int LimitBreakSkillLevel() const { return LimitBreakCount(); }
  int LimitBreakSkillMaxLevel() const { return MaxLimitBreakCount; }

  // Both ids come from the master row, so they can be set while the art slots are empty. HasGvgArt
  // and HasQuestArt tell whether the art itself is there.
  int ArtMstId() const { return Row().artMstId; }
  int QuestArtMstId() const { return Row().questArtMstId; }
  bool HasGvgArt() const { return static_cast<bool>(slots.gvgArtMstModel); }
  int GvGArtUniqueId() const { return slots.gvgArtMstModel->artUniqueId; }
  // Returned by value, unlike the name, because the art model's Description is a call and not a
  // stored field.
  std::string GvGArtDescription() const { return slots.gvgArtMstModel.Description(); }
  const std::string& GvGArtName() const { return slots.gvgArtMstModel->name; }
  const std::string& GvGArtResourceName() const { return slots.gvgArtMstModel->resourceName; }
  int GvGArtRangeType() const { return slots.gvgArtMstModel->rangeType; }
  int GvGArtLeadTime() const { return slots.gvgArtMstModel->leadTime; }
  int GvGArtDuration() const { return slots.gvgArtMstModel->duration; }
  int GvGArtBonusType() const { return slots.gvgArtMstModel->bonusType; }
  int GvGArtBonusValue() const { return slots.gvgArtMstModel->bonusValue; }
  int GvGArtSp() const { return slots.gvgArtMstModel->sp; }
  // Turns the range number into the words shown to the player: 1 for a single target, 2 for all,
  // anything else a dash.
  std::string GetArtFrontSkillRangeTypeName() const { return RangeTypeName(GvGArtRangeType()); }

  // The quest art repeats the group above on its own slot, and the two can be filled independently
  // of each other.
  bool HasQuestArt() const { return static_cast<bool>(slots.questArtMstModel); }
  int QuestArtUniqueId() const { return slots.questArtMstModel->artUniqueId; }
  std::string QuestArtDescription() const { return slots.questArtMstModel.Description(); }
  const std::string& QuestArtName() const { return slots.questArtMstModel->name; }
  const std::string& QuestArtResourceName() const { return slots.questArtMstModel->resourceName; }
  int QuestArtRangeType() const { return slots.questArtMstModel->rangeType; }
  int QuestArtLeadTime() const { return slots.questArtMstModel->leadTime; }
  int QuestArtDuration() const { return slots.questArtMstModel->duration; }
  int QuestArtBonusType() const { return slots.questArtMstModel->bonusType; }
  int QuestArtBonusValue() const { return slots.questArtMstModel->bonusValue; }
  int QuestArtSp() const { return slots.questArtMstModel->sp; }
  std::string GetArtQuestSkillRangeTypeName() const { return RangeTypeName(QuestArtRangeType()); }

  // True as soon as a list was given, even an empty one. GetLimitBreakArtSkillName then finds no
  // match and returns empty text.
  bool HasLimitBreakArt() const { return slots.limitBreakNightmareEffectMstModelList.has_value(); }
  // What this many limit breaks bring to a nightmare; for 0, what the card's own bring, or the first one would.
  std::string GetLimitBreakArtSkillName(int limitBreakCount) const;

  // The one skill that a banner shows; the type is a SkillCategory.
  std::string GetPickupSkillName(int pickupSkillType) const;
  // Accepts and rejects the same types as GetPickupSkillName, but logs a warning and gives the
  // empty picture where that one gives empty text.
  SpritePtr GetPickupSkillImage(int pickupSkillType) const;
  // Needs no card, only its shader type, so a view can reset a material that it uses again.
  // Keywords left from the card before are switched off first.
  static void SetShaderKeywords(Material& material, CardShaderType shaderType);

  // Reads the record's level, so a card without a record is at 0 and falls short of any positive
  // limit. With neither record nor master it compares 0 with 0 and is true.
  bool IsMaxLevel() const { return Level() >= MaxLevel(); }
  bool IsMaxStatus() const;  // its level and those of all its skills
  // Asks for exactly 4, not for 4 or more.
  bool IsMaxLimitBreakCount() const { return LimitBreakCount() == MaxLimitBreakCount; }
  // Depends on the card type alone. Whether the card is protected or in a deck has to be asked
  // separately.
  bool IsNotSaleCard() const { return IsNotForSale(CardType()); }
  bool IsMergeMaterial() const;
  // The terms have to be given through SetNightmareSearchTermsMstModelItr before this is asked.
  bool IsAvailableDispatch() const;  // by the terms that were set

  // The checks for growth decide what the player is offered, and note their answer in the card; the server decides what
  // happens. A limit break asks for the items that the player holds, the others for all items, held or not.
  bool CheckCanLimitBreak(const Items& itemModelList, const CardModels& cardModelList);
  // Not const, like the other Check methods, because the answer stays in the card for
  // CanEvolutionCache and DisableEvolutionReason.
  bool CheckCanEvolution(const Items& itemModelList, int userGold);
  // The items may be left out, which passes an empty list.
  bool CheckCanParameterCustomize(const Items& itemModelList = {});
  bool CheckCanSkillCustomize(const Items& itemModelList);
  // The Can methods are const and so leave the noted answers alone. Calling one doesn't bring a
  // cache up to date.
  bool CanLimitBreakGold(int userGold, const CardModels& materialCardModelList) const;
  // Measured against the master's limit and not MaxLevel. If the master says 60 and the record
  // allows 80, level 60 is enough.
  bool CanEvolutionLevel() const { return Level() >= OriginalMaxLevel(); }
  // Exactly the price is enough. Without an evolution step the price is 0, so a true answer
  // doesn't show that the card can evolve.
  bool CanEvolutionGold(int userGold) const { return userGold >= EvolveGold(); }
  // Covers the materials only; level and gold have their own tests above.
  bool CanEvolutionMaterial(const Items& itemModelList) const;
  bool CanSkillCustomizeMaterial(const Items& itemModelList) const;
  // Those of the given items that are needed, each with its RequiredCount set.
  Items GetEvolveItemModelList(const Items& itemModelList) const;
  // The items are shared pointers' targets, so a RequiredCount set on one is seen by whoever else
  // holds that same item.
  Items GetSkillCustomizeItemModelList(const Items& itemModelList) const;

  int GetEvolutionMaxCount() const;
  // This and the getters below read the evolution step in the slots. All give 0 when the card has
  // none, so 0 here means no evolved card.
  int EvolvedCardMstId() const { return Step().evolvedCardMstId; }
  int EvolveGold() const { return Step().money; }
  // Ids and numbers go in pairs: id 1 is needed in the quantity number 1, and so on to 5. Keep the
  // pairs together when adding one.
  int EvolveItemMstId1() const { return Step().itemMstId1; }
  int EvolveItemMstNum1() const { return Step().itemMstNum1; }
  int EvolveItemMstId2() const { return Step().itemMstId2; }
  int EvolveItemMstNum2() const { return Step().itemMstNum2; }
  int EvolveItemMstId3() const { return Step().itemMstId3; }
  int EvolveItemMstNum3() const { return Step().itemMstNum3; }
  int EvolveItemMstId4() const { return Step().itemMstId4; }
  int EvolveItemMstNum4() const { return Step().itemMstNum4; }
  int EvolveItemMstId5() const { return Step().itemMstId5; }
  int EvolveItemMstNum5() const { return Step().itemMstNum5; }

  // The customising step works like the evolution step, with three pairs of items and 0 for
  // whatever is missing.
  int SkillCustomMstId() const { return Custom().cardSkillCustomMstId; }
  int SkillCustomCardMstId() const { return Custom().cardMstId; }
  // The three rate ids are separate, one for each kind of skill that can be customised.
  int QuestSkillCustomRateId() const { return Custom().questSkillCustomRateId; }
  int FrontSkillCustomRateId() const { return Custom().frontSkillCustomRateId; }
  int AutoSkillCustomRateId() const { return Custom().autoSkillCustomRateId; }
  int SkillCustomItemMstId1() const { return Custom().itemMstId1; }
  int SkillCustomItemMstNum1() const { return Custom().itemMstNum1; }
  int SkillCustomItemMstId2() const { return Custom().itemMstId2; }
  int SkillCustomItemMstNum2() const { return Custom().itemMstNum2; }
  int SkillCustomItemMstId3() const { return Custom().itemMstId3; }
  int SkillCustomItemMstNum3() const { return Custom().itemMstNum3; }

  // What the checks for growth have found last.
  bool CanLimitBreakCache() const { return limitBreak.isPossible; }
  // Read this only when the cache says no. Allowing a limit break doesn't clear the text, so after
  // a refusal followed by a success the old reason is still here.
  const std::string& DisableLimitBreakReason() const { return limitBreak.reason; }
  bool CanEvolutionCache() const { return evolution.isPossible; }
  const std::string& DisableEvolutionReason() const { return evolution.reason; }
  bool CanParameterCustomizeCache() const { return parameterCustomize.isPossible; }
  const std::string& DisableParameterCustomizeReason() const { return parameterCustomize.reason; }
  bool CanSkillCustomizeCache() const { return skillCustomize.isPossible; }
  const std::string& DisableSkillCustomizeReason() const { return skillCustomize.reason; }
  // Goes with the skill customising answer. Before the first check it is All, which then says
  // nothing about the card.
  skillCustomizeErrorType skillCustomizeErrorTypeNum() const { return skillCustomizeError; }

  // What screens note on a card for its tile, and for sorting and filtering.
  EquipDeckType DeckType() const { return deckType; }
  // The marks from here on are held only in this model. They aren't part of the record, so another
  // model made from the same record starts without them.
  void SetDeckType(EquipDeckType value) { deckType = value; }
  bool IsCurrentDeck() const { return isCurrentDeck; }
  void SetIsCurrentDeck(bool value) { isCurrentDeck = value; }
  bool IsBaseCard() const { return isBaseCard; }
  void SetIsBaseCard(bool value) { isBaseCard = value; }
  // Set by the screen and not derived from LimitBreakCount, so it can differ from what
  // HasLimitBreakSkill says.
  bool IsActivatedLimitBreakSkill() const { return isActivatedLimitBreakSkill; }
  void SetIsActivatedLimitBreakSkill(bool value) { isActivatedLimitBreakSkill = value; }
  bool IsRecycleGachaBaseCard() const { return isRecycleGachaBaseCard; }
  void SetIsRecycleGachaBaseCard(bool value) { isRecycleGachaBaseCard = value; }
  bool IsSpecialEffect() const { return isSpecialEffect; }
  void SetIsSpecialEffect(bool value) { isSpecialEffect = value; }
  bool IsRaidSpecialEffect() const { return isRaidSpecialEffect; }
  void SetIsRaidSpecialEffect(bool value) { isRaidSpecialEffect = value; }
  // Starts at 0, which can't be told apart from a count that was set to 0.
  int PossibleExchangeCount() const { return possibleExchangeCount; }
  void SetPossibleExchangeCount(int value) { possibleExchangeCount = value; }
  int ExchangeItemMstId() const { return exchangeItemMstId; }
  void SetExchangeItemMstId(int value) { exchangeItemMstId = value; }
  // A separate text from AvailableTime, which reads the record. It stays empty until a screen sets
  // it.
  const std::string& CollectionCreateTime() const { return collectionCreateTime; }
  void SetCollectionCreateTime(std::string value) { collectionCreateTime = std::move(value); }
  // The terms of the search that is being prepared.
  void SetNightmareSearchTermsMstModelItr(SearchTerms terms) { nightmareSearchTermsMstModelItr = std::move(terms); }

 private:
  // One answer of a growth check with its explanation. A new one says no with no reason, which is
  // also how a check that never ran looks.
  struct CheckResult {
    bool isPossible = false;
    std::string reason;  // of the last refusal

    // The assignment is also the return value, so a check can note its success and return it in
    // one statement. The reason stays as it was.
    bool Allow() { return isPossible = true; }
    bool Refuse(int textKey, std::string_view japanese);
  };

  // These four let the getters read a field with no test of their own. They return references, so
  // the blank record has to outlive the call. Use the models directly where missing must be told
  // from 0.
  const Data::Mst::CardMstRecord& Row() const { return cardMstModel.OrBlank(); }
  const CardDataRecord& Data() const { return cardDataModel.OrBlank(); }
  const Data::Mst::CardEvolutionMstRecord& Step() const { return slots.cardEvolutionMstModel.OrBlank(); }
  const Data::Mst::CardSkillCustomMstRecord& Custom() const { return slots.cardSkillCustomMstModel.OrBlank(); }
  bool IsCardParameterMaxStatus() const;
  // Takes the flag as a pointer to member, so one method serves every bool of the record.
  void Change(bool CardDataRecord::* flag, bool value);
  static std::string RangeTypeName(int rangeType);

  // The three parts are initialised in this order, whatever the order in the constructor's list.
  // Only the data model is replaced later, by Change.
  CardDataModel cardDataModel;
  CardMstModel cardMstModel;
  CardSlots slots;
  // Empty until a search is being prepared, and replaced as a whole by its setter.
  SearchTerms nightmareSearchTermsMstModelItr;

  // One answer for each kind of growth, so a refusal of one leaves the others as they were.
  CheckResult limitBreak, evolution, parameterCustomize, skillCustomize;
  // Kept beside the answer and not in CheckResult, since only skill customising tells its refusals
  // apart by kind.
  skillCustomizeErrorType skillCustomizeError{};

  EquipDeckType deckType{};
  // All start as false through the empty braces. Keep those on any flag added here, as the
  // constructor sets none of them.
  bool isCurrentDeck{}, isBaseCard{}, isActivatedLimitBreakSkill{}, isRecycleGachaBaseCard{}, isSpecialEffect{},
      isRaidSpecialEffect{};
  int possibleExchangeCount{}, exchangeItemMstId{};
  std::string collectionCreateTime;
};

}  // namespace Varek::Model::Card

namespace Varek {
using Model::Card::CardModel;
using Model::Card::CardModels;
}  // namespace Varek
