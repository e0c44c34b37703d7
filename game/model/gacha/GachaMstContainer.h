#pragma once
#include "game/model/banner/BannerDataModel.h"
#include "game/model/card/CardMstModel.h"
#include "game/model/card/CardSideMstModels.h"
#include "game/model/gacha/GachaBonusMstModels.h"
#include "game/model/gacha/GachaMstModel.h"
#include "game/model/item/ItemMstModel.h"
#include "game/model/mst/MstSnapshot.h"

namespace Varek::Model::Character {
class CharacterModel;
}

namespace Varek::Model::Gacha {

// What is looked up in the gacha all the time: its master tables, as they were when its screen opened, and the jobs.
//
//   const CardMstModel card = container.CardMstModelList().Find(gachaRecord.objectId);
//   for (const auto& bonus : container.GachaBonusMstModelList().FindAll(gachaMstId)) …
class GachaMstContainer {
 public:
  using Banners = std::vector<BannerDataModel>;
  using Jobs = std::vector<Ptr<Character::CharacterModel>>;
  template <class Model>
  using Table = Mst::MstSnapshot<Model>;

  // The jobs are the masters of all that there are now. Bonuses of a kind that is switched off are left out.
  explicit GachaMstContainer(Jobs characterModelList);
  // A new player's draw has neither banners nor bonuses.
  static GachaMstContainer ForTutorial(Jobs characterModelList);

  // What a list of bonuses shows for one thing in them: in place of a card that brings a job, that job, as long as the
  // player lacks it.
  struct ShownObject {
    int objectType{}, objectId{};
  };
  ShownObject CheckIfNoPossessionJobAttachedCard(const Jobs& characterModelList,
                                                 const IGachaBonusDetailCommonMstModel& detail) const;

  const Banners& BannerMstList() const { return bannerMstList; }  // that are shown now
  const Jobs& CharacterModelList() const { return characterModelList; }
  const auto& CardMstModelList() const { return cardMstModelList; }
  const auto& CardStoryMstModelList() const { return cardStoryMstModelList; }                    // by the cardUniqueId
  const auto& GachaSpecialRewardMstModelList() const { return gachaSpecialRewardMstModelList; }  // by the card's master
  const auto& GachaSerifMstModelList() const { return gachaSerifMstModelList; }                  // by serifType
  const auto& ItemMstModelList() const { return itemMstModelList; }
  const auto& GachaBonusMstModelList() const { return gachaBonusMstModelList; }                    // by gachaMstId
  const auto& GachaCountBonusMstModelList() const { return gachaCountBonusMstModelList; }          // by gachaMstId
  const auto& GachaStepupBonusMstModelList() const { return gachaStepupBonusMstModelList; }        // by the series
  const auto& GachaStepupLapBonusMstModelList() const { return gachaStepupLapBonusMstModelList; }  // by the series
  // By the bonus that they are in.
  const auto& GachaCountBonusDetailMstModelList() const { return gachaCountBonusDetailMstModelList; }
  const auto& GachaStepupLapBonusDetailMstModelList() const { return gachaStepupLapBonusDetailMstModelList; }

 private:
  GachaMstContainer(Jobs characterModelList, Banners bannerMstList, bool hasBonuses);

  Jobs characterModelList;
  Banners bannerMstList;
  Table<CardMstModel> cardMstModelList;
  Table<CardStoryMstModel> cardStoryMstModelList;
  Table<GachaSpecialRewardMstModel> gachaSpecialRewardMstModelList;
  Table<GachaSerifMstModel> gachaSerifMstModelList;
  Table<ItemMstModel> itemMstModelList;
  Table<GachaBonusMstModel> gachaBonusMstModelList;
  Table<GachaStepupBonusMstModel> gachaStepupBonusMstModelList;
  Table<GachaCountBonusMstModel> gachaCountBonusMstModelList;
  Table<GachaCountBonusDetailMstModel> gachaCountBonusDetailMstModelList;
  Table<GachaStepupLapBonusMstModel> gachaStepupLapBonusMstModelList;
  Table<GachaStepupLapBonusDetailMstModel> gachaStepupLapBonusDetailMstModelList;
};

}  // namespace Varek::Model::Gacha

namespace Varek {
using Model::Gacha::GachaMstContainer;
}  // namespace Varek
