/*
 * Takes the snapshots of the master tables that the gacha looks things up in, and decides whether
 * a list of bonuses shows a card or the job that it brings. Both ways to make a container end in
 * the private constructor, where hasBonuses tells if the item and bonus tables are filled. What
 * ContentsBlocker allows is asked only then, so a later change needs a new container.
 */
#include "game/model/gacha/GachaMstContainer.h"

#include "framework/http/util/ServerTime.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/character/CharacterModel.h"
#include "game/model/common/ObjectModel.h"

namespace Varek::Model::Gacha {

using namespace Data::Mst;

namespace {

template <class Model>
Mst::MstSnapshot<Model> TableOf(int Model::RecordClass::* key, bool isUsed = true) {
  // An unused table gets an empty list in place of its rows, so the member exists either way and
  // callers can search it as usual.
  return isUsed ? Mst::MstSnapshot<Model>(key) : Mst::MstSnapshot<Model>(key, {});
}
bool IsOn(const char* content) { return ContentsBlocker::Instance().IsContentAvailable(content); }

}  // namespace

GachaMstContainer::GachaMstContainer(Jobs characterModelList)
    : GachaMstContainer(std::move(characterModelList),
                        BannerDataModelRepository::GetGachaBannerDataModelList(ServerTime::Now()), true) {}

GachaMstContainer GachaMstContainer::ForTutorial(Jobs characterModelList) {
  // Cards, their stories, special rewards and serifs are still loaded; the item table is left
  // empty along with the bonuses.
  return {std::move(characterModelList), {}, false};
}

// A blocked content empties only the table of its bonuses. Their details stay loaded, but are
// keyed by a bonus that is no longer found.
GachaMstContainer::GachaMstContainer(Jobs characterModelList, Banners bannerMstList, bool hasBonuses)
    : characterModelList(std::move(characterModelList)),
      bannerMstList(std::move(bannerMstList)),
      cardMstModelList(TableOf<CardMstModel>(&CardMstRecord::cardMstId)),
      cardStoryMstModelList(TableOf<CardStoryMstModel>(&CardStoryMstRecord::cardUniqueId)),
      gachaSpecialRewardMstModelList(TableOf<GachaSpecialRewardMstModel>(&GachaSpecialRewardMstRecord::targetId)),
      gachaSerifMstModelList(TableOf<GachaSerifMstModel>(&GachaSerifMstRecord::serifType)),
      itemMstModelList(TableOf<ItemMstModel>(&ItemMstRecord::itemMstId, hasBonuses)),
      gachaBonusMstModelList(TableOf<GachaBonusMstModel>(&GachaBonusMstRecord::gachaMstId, hasBonuses)),
      gachaStepupBonusMstModelList(
          TableOf<GachaStepupBonusMstModel>(&GachaStepupBonusMstRecord::gachaSeriesMstId, hasBonuses)),
      gachaCountBonusMstModelList(
          TableOf<GachaCountBonusMstModel>(&GachaCountBonusMstRecord::gachaMstId,
                                           hasBonuses && IsOn(ContentsBlocker::ContentsBlockGachaCountBonusText))),
      gachaCountBonusDetailMstModelList(
          TableOf<GachaCountBonusDetailMstModel>(&GachaCountBonusDetailMstRecord::gachaCountBonusMstId, hasBonuses)),
      gachaStepupLapBonusMstModelList(
          TableOf<GachaStepupLapBonusMstModel>(&GachaStepUpLapBonusMstRecord::gachaSeriesMstId,
                                               hasBonuses && IsOn(ContentsBlocker::ContentsBlockGachaLapBonusText))),
      gachaStepupLapBonusDetailMstModelList(TableOf<GachaStepupLapBonusDetailMstModel>(
          &GachaStepUpLapBonusDetailMstRecord::gachaStepUpLapBonusMstId, hasBonuses)) {}

// The parameter hides the member of the same name, so the jobs searched are the caller's.
GachaMstContainer::ShownObject GachaMstContainer::CheckIfNoPossessionJobAttachedCard(
    const Jobs& characterModelList, const IGachaBonusDetailCommonMstModel& detail) const {
  const ShownObject itself{detail.ObjectType(), detail.ObjectId()};
  if (!ObjectModel::IsCardObject(itself.objectType)) return itself;
  const auto reward = gachaSpecialRewardMstModelList.Find(itself.objectId);
  // This also covers a card without a reward, which reads as blank, and so has to come before
  // reward is dereferenced below.
  if (!GachaSpecialRewardMstModel::IsSpecialWeapon(reward)) return itself;
  const auto job = std::ranges::find(characterModelList, reward->firstObjectId,
                                     [](const auto& job) { return job->CharacterMstId(); });
  // A job counts as lacking if it is not in the list or has a CharacterDataId of 0. If card 500
  // brings job 12, the job is shown until its CharacterDataId is set, and card 500 from then on.
  const bool isOwned = job != characterModelList.end() && (*job)->CharacterDataId() != 0;
  return isOwned ? itself : ShownObject{static_cast<int>(ObjectType::Character), reward->firstObjectId};
}

}  // namespace Varek::Model::Gacha
