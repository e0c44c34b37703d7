#pragma once
#include "game/model/item/ItemDataModel.h"
#include "game/model/item/ItemMstModel.h"

namespace Varek::Data::User {
struct UserConfigValue;
}
namespace Varek::Model::Character {
class CharacterModel;
}

namespace Varek::Model::Item {

// An item together with how many of it the player holds, in a Ptr. The count is as old as the model.
class ItemModel {
 public:
  enum class ArcanaValidType { None, Valid, AlreadyPossession, AlreadyUse };
  using Masters = std::vector<ItemMstModel>;
  using Holdings = std::vector<ItemDataModel>;
  using Jobs = std::vector<Ptr<Character::CharacterModel>>;

  static constexpr const char* InfoPossessionArcanaJobReleaseStr = "ジョブ所持：<color=#B42F00>あり</color>";
  static constexpr const char* InfoPossessionArcanaJobNoReleaseStr = "ジョブ所持：なし";
  static constexpr const char* ItemNumStr = "{0} x {1}";
  static constexpr const char* ArcanaGreyoutAlreadyPossessionStr = "既に所持しているため選択できません。";
  static constexpr const char* ArcanaGreyoutAlreadyUseStr = "既に使用済みのため選択できません。";
  static constexpr int minVisibleOtherPayItemPrice = 20;

  explicit ItemModel(ItemMstModel master, ItemDataModel holding = {})
      : master(std::move(master)), holding(std::move(holding)) {}

  const ItemMstModel& Master() const { return master; }
  const ItemDataModel& Holding() const { return holding; }
  int ItemDataId() const { return holding.OrBlank().itemDataId; }
  int Count() const { return holding.OrBlank().num; }
  // How many an evolution or a customisation needs; cards note it here.
  int RequiredCount() const { return requiredCount; }
  void SetRequiredCount(int value) { requiredCount = value; }

  int ItemMstId() const { return master->itemMstId; }
  const std::string& Name() const { return master->name; }
  std::string Description() const;  // says how much time is left, for any type
  const std::string& NoticeDescription() const { return master->noticeDescription; }
  ItemType Type() const { return master.Type(); }
  ItemEffectType EffectType() const { return master.EffectType(); }
  int EffectValue() const { return master->effectValue; }
  int EffectTime() const { return master->effectTime; }
  int LimitBreakCharacterMstId() const { return master->limitBreakCharacterMstId; }
  int LimitBreakCount() const { return master->limitBreakCount; }
  int JobAwakeningCharacterMstId() const { return master->jobAwakeningCharacterMstId; }
  int Rarity() const { return master->rarity; }
  int CanUse() const { return master->canUse; }
  int IsDisplay() const { return master->isDisplay; }
  int Priority() const { return master->priority; }
  int MaxNum() const { return master->maxNum; }
  const std::string& TransitionSceneName() const { return master->transitionSceneName; }
  int TransitionSceneTargetId() const { return master->transitionSceneTargetId; }
  const std::string& AssetBundleName() const { return master->assetBundleName; }
  const std::string& ResourceName() const { return master->resourceName; }
  DateTime StartTime() const { return master.StartTime(); }
  DateTime EndTime() const { return master.EndTime(); }
  DateTime CreatedTime() const { return master.CreatedTime(); }
  bool IsValid() const { return master.IsValid(); }
  bool IsNotChatStamp() const { return !master.IsChatStampItem(); }
  bool IsNotTitle() const { return !master.IsType(ItemType::Title); }
  static bool IsCleanItem(int itemMstId, const Data::User::UserConfigValue& userConfig);

  // Materials are items that look like cards.
  Card::CardType CardType() const { return master.CardType(); }
  Card::CardDetailType CardDetailType() const { return static_cast<Card::CardDetailType>(master->cardDetailType); }
  CardAttribute Attribute() const { return static_cast<CardAttribute>(master->attribute); }
  int DefaultSellPrice() const { return master->defaultSellPrice; }
  int MaterialMergeExp() const { return master->materialMergeExp; }
  int MaterialSkillExp() const { return master->materialSkillExp; }
  int LimitBreakLevel() const { return master->limitBreakLevel; }
  int LimitBreakCost() const { return master->limitBreakCost; }
  int SetEffectSeriesId() const { return master->setEffectSeriesId; }
  bool IsMergeMaterial() const { return master.IsMaterialItem() && CardType() != CardType::SellMaterial; }
  // Not displayed among the cards, that is: it belongs on the item list.
  bool IsNotDisplayItem() const { return !master.IsMaterialItem(); }
  bool IsNotSaleMaterialItem() const { return Card::IsNotForSale(CardType()); }

  // Gachas and shops take some items in place of crystals.
  bool IsVisibleOtherPayItem() const { return IsVisibleOtherPayItem(holding, master); }
  static bool IsVisibleOtherPayItem(const ItemDataModel& itemDataModel, const ItemMstModel& itemMstModel);
  bool CanUseOtherPayItem(int price) const { return CanUseOtherPayItem(Count(), price); }
  static bool CanUseOtherPayItem(int currentAmount, int price) { return price != 0 && currentAmount >= price; }

  // Whether an arcana or an awakening item would still be of use to the player. Any other item is.
  static ArcanaValidType GetArcanaValidType(int objectId, const Masters& itemMstModelList,
                                            const Holdings& itemDataModelList, const Jobs& characterModelList);
  static bool IsNotValidArcanaItem(int objectType, int objectId, const Masters& itemMstModelList,
                                   const Holdings& itemDataModelList, const Jobs& characterModelList);
  // The master id of the job that such an item is for; 0 when the player lacks that job, -1 for any other item.
  static int IsJobPossessionIfArcana(const Masters& itemMstModelList, int itemMstId, const Jobs& characterModelList);

 private:
  ItemMstModel master;
  ItemDataModel holding;
  int requiredCount = 0;
};

// Finds the other half of an item in the local tables. Who has both, or wants no holding, uses the constructor.
struct ItemModelFactory {
  static Ptr<ItemModel> Create(const ItemMstModel& master);     // none without a master
  static Ptr<ItemModel> Create(const ItemDataRecord& holding);  // none when it has no master
};

// Only GetAllFromCacheOrDownload fetches: until the holdings are known, the others count 0 of everything.
struct ItemModelRepository {
  // One for each master, also of what the player holds none.
  static RoutineOf<Loaded<Ptr<ItemModel>>> GetAllFromCacheOrDownload(ApiErrors onError = {});
  static std::vector<Ptr<ItemModel>> GetAll();
  // What the player holds at least one of, by rising master id.
  static std::vector<Ptr<ItemModel>> GetHoldAll();
  static Ptr<ItemModel> GetByItemMstId(int mstId);
  static Ptr<ItemModel> GetSilverMedalModel();
};

}  // namespace Varek::Model::Item

namespace Varek {
using Model::Item::ItemModel;
using Model::Item::ItemModelFactory;
using Model::Item::ItemModelRepository;
}  // namespace Varek
