#pragma once
#include <map>

#include "game/model/card/CardDataModel.h"
#include "game/model/card/CardMstModel.h"
#include "game/model/gacha/GachaBonusMstModels.h"
#include "game/model/gacha/GachaDataModel.h"
#include "game/model/gacha/GachaMstModel.h"
#include "game/model/item/ItemDataModel.h"

namespace Varek::Data::Gacha {
struct LimitBreakGachaSelectedCardValue;
}
namespace Varek::Model::Card {
class CardModel;
}

namespace Varek::Model::Gacha {

class GachaMstContainer;

// What a series is made from. It doesn't change while the series lives.
struct GachaSeriesData {
  GachaSeriesMstModel gachaSeriesMstModel;
  std::vector<GachaMstModel> gachaMstModelList;  // its ways of drawing; in most questions the first counts
  std::vector<Ptr<GachaDataModel>> gachaDataModelList;
  std::vector<GachaPickupDataRecord> gachaPickupMstModelList;
  std::vector<GachaStepupDataRecord> gachaStepupDataModelList;
  std::vector<GachaStepupTextDataRecord> gachaStepupTextDataModelList;
  int maxStep{};  // 0: it isn't drawn in steps
  GachaSeriesDataRecord gachaSeriesDataRecord;
  std::optional<LimitBreakGachaDataRecord> limitBreakGachaDataModel;
  std::string christmasAnnounceUrl, anniversaryAnnounceUrl;
  bool isAnniversaryGacha{}, isComebackGacha{};
};

// A gacha as the player sees it, in a Ptr: a banner, its page and its buttons. It knows what can be drawn now, what
// comes with it, and which cards the player has chosen for it.
//
//   if (series->CanDrawToday()) Show(series->UniqueGachaMstModel()->price);
//   for (const auto& bonus : series->GachaBonusCurrentCommonMstModelList()) Offer(bonus->Name());
class GachaSeriesModel : public GachaSeriesData {
 public:
  using GachaGroup = GachaContext::GachaGroup;
  using GachaExecRes = Net::Http::Gacha::GachaExecRes;
  using SelectedCards = Data::Gacha::LimitBreakGachaSelectedCardValue;
  using CardModels = std::vector<Ptr<Card::CardModel>>;

  GachaSeriesModel(GachaSeriesData data, const SelectedCards& selectedCards, const GachaMstContainer& container);

  int GachaSeriesMstId() const { return gachaSeriesMstModel->gachaSeriesMstId; }
  GachaMstModel UniqueGachaMstModel() const;         // the first, or none
  Ptr<GachaDataModel> UniqueGachaDataModel() const;  // the first, or none

  // What kind it is. The group says where it is found, the type how it is drawn.
  GachaGroup Group() const { return static_cast<GachaGroup>(gachaSeriesMstModel->gachaGroupId); }
  int GachaType() const { return UniqueGachaDataModel()->Record().gachaType; }
  bool IsNormalGacha() const;  // in all its ways of drawing
  bool IsStepupGacha() const { return GachaContext::IsStepupGacha(Group()); }
  bool IsTutorialGacha() const { return UniqueGachaMstModel()->isTutorial; }
  bool IsBeginnerGacha() const { return UniqueGachaMstModel().IsBeginerGacha(); }
  bool IsTicketGacha() const { return UniqueGachaMstModel().IsTicket(); }
  bool IsAlwaysTicketGacha() const { return IsTicketGacha() && gachaSeriesMstModel->isAlways; }
  bool IsLoopGacha() const { return UniqueGachaMstModel().IsLoop(); }
  bool IsOtherItemPayGacha() const { return UniqueGachaMstModel().IsOtherItemPay(); }
  bool IsRecycleGacha() const { return IsOfType(GachaContext::GachaType::Recycle); }
  bool IsLimitBreakGacha() const { return IsOfType(GachaContext::GachaType::LimitBreak); }
  bool IsCollectionGacha() const { return IsOfType(GachaContext::GachaType::Collection); }
  bool IsPaidCollectionGacha() const { return IsOfType(GachaContext::GachaType::PaidCollection); }
  bool IsSSDrawCollectionGacha() const;
  bool IsCompletedCollectionGacha() const;
  bool IsCompletedPaidCollectionGacha() const;
  bool IsMultipleGachaMst() const { return gachaMstModelList.size() > 1; }
  bool IsLimitedSeriesGacha() const;
  bool IsLimitedGachaGroup() const;
  bool HasMoreThanOnePickupData() const;
  bool IsSetItemIncluded() const { return isSetItemIncluded; }  // every draw brings more than medals

  // Campaigns.
  bool IsChristmasGacha() const { return !christmasAnnounceUrl.empty(); }
  bool IsCampaignGacha() const { return IsChristmasGacha() || isAnniversaryGacha; }
  std::string CampaignUrl() const;  // empty when there is none
  bool IsCampaignGachaPopupShow() const { return IsCampaignGacha() && !CampaignUrl().empty(); }

  // Steps and laps, from 1. A series that is finished stays on its last step.
  bool IsInfiniteStepupGacha() const { return gachaSeriesDataRecord.lapLimit == 0; }
  bool IsTotalDrawExceed() const;
  bool IsComplete() const { return !IsInfiniteStepupGacha() && IsTotalDrawExceed(); }
  int IncompleteCurrentStep() const;
  int CurrentStep() const;
  int CurrentLap() const;
  const GachaStepupDataRecord* CurrentStepupDataModel() const;  // or none
  bool IsFreeStepupGacha() const;

  // What is left to draw.
  int TotalRemainingCount() const;
  int TodayRemainingCount() const;
  bool CanDrawToday() const;
  bool CanDrawTomorrow() const;

  // Tickets.
  int TicketNum() const { return ticketNum; }
  void SetTicketNum(const std::vector<ItemDataModel>& itemDataModelList);
  void SetTicketNum(const Item::ItemDataRecord* held) { ticketNum = held ? held->num : 0; }  // after a draw
  int CurrentAmount() const;  // of what the first draw is paid with: tickets or crystals
  bool HaveTicket() const;
  bool HaveEnoughTicketToDraw() const;
  bool MustHideWhenNoTicket() const;
  // A ticket series is new until the player has seen it. With needDBUpdate this was the time.
  struct BadgeState {
    bool isNew{}, hasTicket{};
  };
  BadgeState CheckBannerBadgeState(bool needDBUpdate) const;
  BadgeState CheckTabBadgeState(bool needDBUpdate) const;  // with tickets enough for a draw

  // Bonuses: which there are. A series has those with each draw, those with a certain draw, or those of a lap.
  bool IsConstantBonusGacha() const { return !gachaBonusTargetMstModelList.empty(); }
  bool IsCountBonusGacha() const;
  bool IsLapBonusStepupGacha() const;
  bool IsBonusGacha() const { return IsCountBonusGacha() || IsConstantBonusGacha() || IsLapBonusStepupGacha(); }
  const std::vector<GachaBonusMstModel>& GachaBonusMstModelList() const { return gachaBonusMstModelList; }
  // Those that are shown as something to draw for: no medals.
  const std::vector<GachaBonusMstModel>& GachaBonusTargetMstModelList() const { return gachaBonusTargetMstModelList; }
  const std::vector<GachaCountBonusMstModel>& GachaCountBonusMstModelList() const {
    return gachaCountBonusMstModelList;
  }
  const std::vector<GachaStepupLapBonusMstModel>& GachaStepupLapBonusMstModelList() const {
    return gachaStepupLapBonusMstModelList;
  }
  GachaBonusDetails GetGachaBonusDetailCommonMstModelList(int bonusMstId, const GachaMstContainer& container) const;

  // The draw that is counted for them, and how often that was done.
  GachaMstModel BonusCountTargetGachaMstModel() const;
  int BonusCountTargetGachaMstId() const { return BonusCountTargetGachaMstModel().OrBlank().gachaMstId; }
  bool IsBonusCountGachaTarget() const;
  int BonusCountTargetGachaDataTotalDraw() const;

  // All bonuses by what brings them, in rising order: a count of draws, a draw's id, or a lap, each lap a page.
  struct BonusPage {
    int key{};
    GachaBonuses bonuses;
  };
  const std::vector<BonusPage>& GachaCommonBonusMstModelDictionary() const { return bonusPages; }
  // For laps the key is the index.
  BonusPage GetGachaCommonBonusMstModelAt(int index) const;
  int GachaCommonBonusMstModelDictionaryCountPerPage() const;
  int GachaCommonBonusMstModelDictionaryCurrentPageBonusCount(int index, int currentPage) const;
  int StepToSearch(int index, int currentPage) const;
  // What repeats for ever after the last lap that has bonuses of its own, or none.
  const GachaStepupLapBonusMstModel& LimitRepeatStepupLapBonus() const { return limitRepeatStepupLapBonus; }
  bool IsStepupLapBonusGachaLimitExists() const { return static_cast<bool>(limitRepeatStepupLapBonus); }
  int GachaStepupLapBonusLastBonusLap() const { return gachaStepupLapBonusLastBonusLap; }
  bool IsCountBonusGachaLimitExists() const { return isCountBonusGachaLimitExists; }

  // Bonuses: how far the player is.
  int BonusMaxCount() const;
  int CurrentBonusCount() const { return BonusCountTargetGachaDataTotalDraw() + 1; }  // the number of the coming draw
  bool IsCountBonusRepeatLimitReached() const { return IsCountBonusRepeatLimitReached(BonusMaxCount()); }
  bool IsCountBonusRepeatLimitReached(int limitBonusCount) const;
  std::vector<GachaCountBonusMstModel> CurrentGachaCountBonusMstModelList() const;
  bool IsBonusCount() const;  // the coming draw brings one
  bool IsPreviousOrCurrentCountBonus(int bonusCount) const;
  int NextBonusCount() const;  // 0: none, or it is now
  int RemainingCountUntilNextBonus() const;
  int NextCountBonusIndex() const;  // the place in the list of bonuses to begin with; -1: before all of them
  std::vector<GachaStepupLapBonusMstModel> GachaCurrentStepupLapBonusMstModelList() const;
  std::vector<GachaStepupLapBonusMstModel> GachaCurrentLapBonusMstModelList() const;
  int MaxLapBonusNum() const;
  bool IsStepupLapBonusRepeatLimitReached() const {
    return IsStepupLapBonusRepeatLimitReached(gachaStepupLapBonusLastBonusLap);
  }
  bool IsStepupLapBonusRepeatLimitReached(int limitBonusLap) const;
  bool IsLapBonusStep() const;  // the coming draw brings one
  bool IsPreviousOrCurrentStepupLapBonus(int lapNum, int stepNum) const;
  bool IsPreviousOrCurrentStepupLapBonus(const GachaBonus& bonus) const;
  int NextStepupBonusStepIndex() const;
  // One of each count or step.
  static std::vector<GachaCountBonusMstModel> DistinctCountBonusList(const std::vector<GachaCountBonusMstModel>& all);
  static std::vector<GachaStepupLapBonusMstModel> DistinctStepBonusList(
      const std::vector<GachaStepupLapBonusMstModel>& all);

  // Bonuses: what comes with the next draw, and the player's choice among it.
  GachaBonuses GachaBonusCurrentCommonMstModelList() const;
  bool IsBonusSelectable() const { return IsBonusCount() || IsLapBonusStep(); }
  bool IsShowBonusSelectionPopupBeforeDraw() const;
  bool IsCanSelectBonusCountOrStep(const GachaMstModel& gachaMstModel) const;
  bool IsMustShowConfirmPopupBonusText(const GachaMstModel& gachaMstModel) const;
  bool IsMustShowGachaConfirmButtonBonusText() const { return IsConstantBonusGacha() || IsBonusSelectable(); }
  const GachaBonus& SelectedBonusMstModel() const { return selectedBonusMstModel; }
  void SetSelectedBonusMstModel(GachaBonus value) { selectedBonusMstModel = std::move(value); }
  void ClearSelectedBonusMstModel() { selectedBonusMstModel = nullptr; }
  void AutomaticallySelectBonusCountModelIfBonusCountLimitReached();
  GachaBonus GetSelectedGachaBonusMstModel(int bonusMstId) const;
  GachaBonus SelectedGachaBonusMstModel() const;
  // As the draw is told; 0: none.
  int GachaStepUpLapBonusMstId() const;
  int GachaCountBonusMstId() const;

  // Which bonus a draw has brought, and the job that this released. The choice is over then.
  struct DrawnBonus {
    int gachaResultBonusMstId{}, gachaBonusReleaseCharacterMstId{};
  };
  DrawnBonus GetBonusFromResult(const GachaExecRes& answer);
  int GetGachaResultBonusMstId(const GachaExecRes& answer) const;
  int GetGachaResultReleaseCharacterMstId(const GachaExecRes& answer) const;

  // A bonus in words.
  struct BonusWords {
    std::string name;
    int num{};
  };
  BonusWords GetBonusDetailMstModelCommonData(const GachaMstContainer& container, const GachaBonus& bonus,
                                              bool isResultPopup) const;
  std::string GetBonusName(const GachaBonus& bonus, const GachaMstContainer& container) const {
    return GetBonusDetailMstModelCommonData(container, bonus, false).name;
  }

  // The cards that a limit-break gacha draws for.
  void SetLimitBreakAssociatedCardModels(const SelectedCards& selectedCards);
  void ResetLimitBreakGachaCardMstIdList() { limitBreakCardMstModelList.clear(); }
  bool IsLimitBreakGachaCardMstModelListSet() const {
    return IsLimitBreakGacha() && !limitBreakCardMstModelList.empty();
  }
  const std::vector<CardMstModel>& LimitBreakCardMstModelList() const { return limitBreakCardMstModelList; }
  std::vector<int> LimitBreakGachaCardMstIdList() const;
  int LimitBreakGachaCardMstModelListCount() const;
  CardMstModel GetLimitBreakGachaCardMstModelElement(int pos) const;  // or none
  // What the player has of them, at hand and in the warehouse.
  void SetLimitBreakGachaCardData(const CardModels& possessionCardModelList, const CardModels& storageCardModelList);
  bool IsLimitBreakGachaCardInDeck(int cardUniqueId) const;
  int GetLimitBreakGachaCardMaxLimitBreakCount(int cardUniqueId) const;

  // The card that a recycle gacha takes.
  void SetRecycleAssociatedCardModels(CardDataModel card) { recycleCardDataModel = std::move(card); }
  void ClearAssociatedRecycleCardDataModel() { recycleCardDataModel = {}; }
  const CardDataModel& RecycleCardDataModel() const { return recycleCardDataModel; }
  bool IsRecycleGachaCardDataModelSet() const { return IsRecycleGacha() && recycleCardDataModel; }
  int RecycleGachaCardDataId() const;
  int RecycleGachaCardDataMstId() const;
  Ptr<Card::CardModel> RecycleGachaCardModel() const;

 private:
  bool IsOfType(GachaContext::GachaType type) const { return GachaType() == static_cast<int>(type); }
  int TotalDraws() const { return UniqueGachaDataModel()->Record().drawTotalCount; }
  Ptr<GachaDataModel> BonusCountTargetGachaDataModel() const;  // or none
  void ComputeAllBonusData(const GachaMstContainer& container);
  void ComputeBonusPages();

  int ticketNum = 0;
  bool isSetItemIncluded = false;

  std::vector<GachaBonusMstModel> gachaBonusMstModelList, gachaBonusTargetMstModelList;
  std::vector<GachaCountBonusMstModel> gachaCountBonusMstModelList;
  std::vector<GachaStepupLapBonusMstModel> gachaStepupLapBonusMstModelList;
  GachaStepupLapBonusMstModel limitRepeatStepupLapBonus;
  int gachaStepupLapBonusLastBonusLap = 0;
  bool isCountBonusGachaLimitExists = false;
  std::vector<BonusPage> bonusPages;
  GachaBonus selectedBonusMstModel;

  std::vector<CardMstModel> limitBreakCardMstModelList;
  std::map<int, int> limitBreakUniqueCardIdMaxCountMap;
  std::vector<int> limitBreakCardUniqueIdInDeckList;
  CardDataModel recycleCardDataModel;
};

}  // namespace Varek::Model::Gacha

namespace Varek {
using Model::Gacha::GachaSeriesModel;
}  // namespace Varek
