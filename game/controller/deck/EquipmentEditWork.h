#pragma once
#include <unordered_map>

#include "game/model/card/CardModel.h"
#include "game/model/deck/DeckDetailModel.h"
#include "game/model/deck/DeckModel.h"

namespace Varek::Config {
struct DeckConfigModel;
}
namespace Varek::Model::User {
class UserModel;
}

namespace Varek::Controller::Deck {

// A deck under edit. The deck screens hand one on in a Ptr, and nothing of it reaches the server until the player
// leaves them. Slots are written through their lists of ids, where 0 is an empty one; the totals go by the models,
// which follow when they are refreshed:
//
//   work->GetDeckCardDataIdsOf(editType)[work->TargetIndex()] = card->CardDataId();
//   work->RefreshCardModelsCacheOf(editType);
//   work->StartEditing();
class EquipmentEditWork {
 public:
  enum class Mode { Deck };
  using Type = DeckDetailModel::Type;
  using Ids = std::vector<int>;
  using Cards = std::vector<Ptr<CardModel>>;
  using Jobs = std::vector<Ptr<CharacterModel>>;

  explicit EquipmentEditWork(Mode mode = Mode::Deck) : mode(mode) {}

  Mode EditMode() const { return mode; }
  int DeckDataId() const { return deckDataId; }  // 0 until a new deck has been saved
  void SetDeckDataId(int id) { deckDataId = id; }
  int CharacterDataId() const { return characterDataId; }
  void SetCharacterDataId(int id) { characterDataId = id; }
  int GetCharacterUnitqueIdFromDataId() const;  // the main job's character of the story
  int MultipleCharacterMstId() const { return multipleCharacterMstId; }
  void SetMultipleCharacterMstId(int id) { multipleCharacterMstId = id; }
  const std::string& DeckName() const { return deckName; }
  void SetDeckName(std::string str) { deckName = std::move(str); }
  // The name that the server has, as far as it is known.
  const std::string& StoredDeckName() const { return storedDeckName; }
  void SetStoredDeckName(std::string str) { storedDeckName = std::move(str); }

  // There are changes to save.
  bool IsStartEditing() const { return isStartEditing; }
  void StartEditing() { isStartEditing = true; }
  void EndEditing() { isStartEditing = false; }
  // A multiple selection holds a choice that is not in here yet, and would be lost by leaving.
  bool HasUnconfirmedChoice() const { return hasUnconfirmedChoice; }
  void SetHasUnconfirmedChoice(bool value) { hasUnconfirmedChoice = value; }
  // The player has been elsewhere, where cards may have been sold and slots bought, and came back through the history.
  bool IsOutdated() const { return isOutdated; }
  void SetIsOutdated(bool value) { isOutdated = value; }
  // The slot that the player is filling.
  int TargetIndex() const { return targetIndex; }
  void SetTargetIndex(int index) { targetIndex = index; }

  // --- Slots. There are none until they have been given their number. A kind that is not held is a logic_error.

  void InitializeCapacity(Type type, int capacity);  // all empty
  void ClearEquipmentIdsOf(Type type);
  Ids& GetDeckCardDataIdsOf(Type type) { return slotIds[IndexOfCards(type)]; }
  const Ids& GetDeckCardDataIdsOf(Type type) const { return slotIds[IndexOfCards(type)]; }
  Ids& MainWeaponCardDataIds() { return GetDeckCardDataIdsOf(Type::MainWeapon); }
  Ids& MainProtectorCardDataIds() { return GetDeckCardDataIdsOf(Type::MainProtector); }
  Ids& MainArtCardDataIds() { return GetDeckCardDataIdsOf(Type::MainArt); }
  Ids& SubWeaponCardDataIds() { return GetDeckCardDataIdsOf(Type::SubWeapon); }
  Ids& SubProtectorCardDataIds() { return GetDeckCardDataIdsOf(Type::SubProtector); }
  Ids& SubArtCardDataIds() { return GetDeckCardDataIdsOf(Type::SubArt); }
  Ids& DeckSupportJobMstIds() { return slotIds.back(); }
  const Ids& DeckSupportJobMstIds() const { return slotIds.back(); }

  // The weapons whose limit-break skill is switched on.
  Ids& LimitBreakCardIds(bool isSubDeck) { return limitBreakCardIds[isSubDeck]; }
  const Ids& LimitBreakCardIds(bool isSubDeck) const { return limitBreakCardIds[isSubDeck]; }
  Ids& MainWeaponLimitBreakCardIds() { return LimitBreakCardIds(false); }
  Ids& SubWeaponLimitBreakCardIds() { return LimitBreakCardIds(true); }
  void SetMainWeaponLimitBreakCardIds(Ids ids) { LimitBreakCardIds(false) = std::move(ids); }
  void SetSubWeaponLimitBreakCardIds(Ids ids) { LimitBreakCardIds(true) = std::move(ids); }
  void DropLimitBreaksOfAbsentWeapons();  // those that have left their side

  // --- What the first screen has loaded for all of them; none until then

  const std::optional<Cards>& CardModelListCache() const { return cardModelListCache; }
  void SetCardModelListCache(Cards list);
  Ptr<CardModel> FindCard(int cardDataId) const;
  const std::optional<Jobs>& CharacterModelListCache() const { return characterModelListCache; }
  void SetCharacterModelListCache(Jobs list) { characterModelListCache = std::move(list); }
  Ptr<CharacterModel> MainJob() const { return FindJob(&CharacterModel::CharacterDataId, characterDataId); }
  const Ptr<Model::User::UserModel>& UserModelCache() const { return userModelCache; }
  void SetUserModelCache(Ptr<Model::User::UserModel> model) { userModelCache = std::move(model); }
  const Ptr<const Config::DeckConfigModel>& DeckConfigModelCache() const { return deckConfigModelCache; }
  void SetDeckConfigModelCache(const Config::DeckConfigModel& model);

  // --- The models of the slots, with none for an empty one

  const Cards& CardModelsCacheOf(Type type) const { return slotCards[IndexOfCards(type)]; }
  const Cards& MainWeaponCardModelsCache() const { return CardModelsCacheOf(Type::MainWeapon); }
  const Cards& MainProtectorCardModelsCache() const { return CardModelsCacheOf(Type::MainProtector); }
  const Cards& MainArtCardModelsCache() const { return CardModelsCacheOf(Type::MainArt); }
  const Cards& SubWeaponCardModelsCache() const { return CardModelsCacheOf(Type::SubWeapon); }
  const Cards& SubProtectorCardModelsCache() const { return CardModelsCacheOf(Type::SubProtector); }
  const Cards& SubArtCardModelsCache() const { return CardModelsCacheOf(Type::SubArt); }
  const Jobs& SupportCharacterModelsCache() const { return supportCharacterModelsCache; }
  // Weapons, protectors and nightmares, one after the other.
  Cards GenerateMainCardModelListFromCache() const { return CardsOfSide(false); }
  Cards GenerateSubCardModelListFromCache() const { return CardsOfSide(true); }

  void RefreshAllModelsCaches();
  void RefreshCardModelsCacheOf(Type type);
  void RefreshMainWeaponCardModelsCache() { RefreshCardModelsCacheOf(Type::MainWeapon); }
  void RefreshMainProtectorCardModelsCache() { RefreshCardModelsCacheOf(Type::MainProtector); }
  void RefreshMainArtCardModelsCache() { RefreshCardModelsCacheOf(Type::MainArt); }
  void RefreshSubWeaponCardModelsCache() { RefreshCardModelsCacheOf(Type::SubWeapon); }
  void RefreshSubProtectorCardModelsCache() { RefreshCardModelsCacheOf(Type::SubProtector); }
  void RefreshSubArtCardModelsCache() { RefreshCardModelsCacheOf(Type::SubArt); }
  void RefreshSupportCharacterModelsCache();

  // --- One stat of all main cards, kept for the popup that explains the awakening

  void SetAwakeningAbilityTotalValue(Model::Card::JobAwakeningAbilityEffectType type, const DeckModel& deckModel);
  int TotalAttackAwakeningAbilityValue() const { return awakeningTotals.attack; }
  int TotalMagicAttackAwakeningAbilityValue() const { return awakeningTotals.magicAttack; }
  int TotalDefenceAwakeningAbilityValue() const { return awakeningTotals.defence; }
  int TotalMagicDefenceAwakeningAbilityValue() const { return awakeningTotals.magicDefence; }

 private:
  static constexpr size_t cardKinds = 6;

  static size_t IndexOfCards(Type type);
  Ids& IdsOf(Type type) { return type == Type::MainSupport ? DeckSupportJobMstIds() : GetDeckCardDataIdsOf(type); }
  Cards CardsOfSide(bool isSubDeck) const;
  Ptr<CharacterModel> FindJob(int (CharacterModel::*key)() const, int id) const;

  Mode mode;
  int deckDataId = 0, characterDataId = 0, multipleCharacterMstId = 0, targetIndex = 0;
  std::string deckName, storedDeckName;
  bool isStartEditing = false, hasUnconfirmedChoice = false, isOutdated = false;
  Model::Deck::DeckStats awakeningTotals;
  std::array<Ids, cardKinds + 1> slotIds;  // the last are the masters of the support jobs
  std::array<Ids, 2> limitBreakCardIds;
  std::array<Cards, cardKinds> slotCards;
  Jobs supportCharacterModelsCache;

  std::optional<Cards> cardModelListCache;
  std::unordered_map<int, Ptr<CardModel>> cardsById;
  std::optional<Jobs> characterModelListCache;
  Ptr<Model::User::UserModel> userModelCache;
  Ptr<const Config::DeckConfigModel> deckConfigModelCache;
};

}  // namespace Varek::Controller::Deck

namespace Varek {
using Controller::Deck::EquipmentEditWork;
}
