#pragma once
#include "game/data/ad/UserAdDataRecord.h"
#include "game/data/user/UserDataRecord.h"
#include "game/net/gacha/GetTutorialGachaTopRes.h"

namespace Varek::Net::Http::Gacha {

// The banner of an event's gacha, which has a screen of its own.
struct OtherEventGachaInfo {
  int bannerMstId{}, priority{};
  bool isItemPossession{};  // the player holds what it takes
  int itemId{}, gachaSeriesMstId{};

  RECORD(OtherEventGachaInfo, bannerMstId, priority, isItemPossession, itemId, gachaSeriesMstId)
};

struct EventCollectionGachaText {
  std::string board1, board2;
  RECORD(EventCollectionGachaText, board1, board2)
};

struct PaidCollectionGachaText {
  int gachaSeriesMstId{};
  std::string board1, board2;
  std::string banner;  // lies over the banner once the player has everything
  RECORD(PaidCollectionGachaText, gachaSeriesMstId, board1, board2, banner)
};

// All gachas that are open to the player. Times are Japan's.
struct GetGachaTopRes {
  std::vector<Data::Gacha::GachaSeriesDataRecord> gachaSeriesList;
  std::vector<Data::Gacha::GachaDataRecord> gachaList;
  std::vector<Data::Gacha::GachaPickupDataRecord> gachaPickupList;
  std::string gachaTopNoticeMessage;
  std::optional<Data::User::UserDataRecord> userData;
  std::vector<Data::Gacha::GachaStepupDataRecord> gachaStepUpList;
  std::vector<Data::Gacha::GachaStepupTextDataRecord> gachaStepUpTextList;

  // Of the first banner of each, and of those behind it.
  DateTime beginnerGachaStartTime, beginnerGachaEndTime;
  int beginnerGachaBannerMstId{};
  std::vector<int> beginnerGachaBannerMstIdList;
  DateTime recycleGachaStartTime, recycleGachaEndTime;
  int recycleGachaBannerMstId{};
  std::vector<int> recycleGachaBannerMstIdList;
  int recycleGachaTopBannerPriority{};
  int loopGachaBannerMstId{};

  bool isRoyalUser{};
  DateTime royalUserValidTime;

  int christmasGachaSeriesMstId{};  // 0: none, and so below
  std::string christmasGachaAnnounceUrl;
  int highlightGachaSeriesMstId{};  // the id of a draw: its banner has the cursor until it has been drawn that day
  std::vector<Data::Gacha::LimitBreakGachaDataRecord> limitBreakGachaList;
  int anniversaryGachaSeriesMstId{};
  std::string anniversaryGachaAnnounceUrl;
  DateTime comebackGachaStartTime, comebackGachaEndTime;
  int comebackGachaSeriesMstId{};
  std::vector<OtherEventGachaInfo> otherEventGachaInfoList;

  // The anniversary's look, and the pictures that then stand in place of the rates.
  bool isThirdAnniversary{};
  std::string thirdAnniversaryGachaRateAssetBundleNameSuffix;
  std::vector<std::string> thirdAnniversaryGachaRateResourceNamesSuffix;

  bool freeBaseGachaConduction{};
  std::optional<Data::Ad::UserAdDataRecord> userAdData;
  std::optional<EventCollectionGachaText> eventCollectionGachaText;
  std::vector<PaidCollectionGachaText> paidCollectionGachaTextList;

  // The same for a new player's first draw, which knows neither times nor campaigns.
  static GetGachaTopRes Of(const GetTutorialGachaTopRes& tutorial);

  RECORD(GetGachaTopRes, gachaSeriesList, gachaList, gachaPickupList, gachaTopNoticeMessage, userData, gachaStepUpList,
         gachaStepUpTextList, beginnerGachaStartTime, beginnerGachaEndTime, beginnerGachaBannerMstId,
         beginnerGachaBannerMstIdList, recycleGachaStartTime, recycleGachaEndTime, recycleGachaBannerMstId,
         recycleGachaBannerMstIdList, recycleGachaTopBannerPriority, loopGachaBannerMstId, isRoyalUser,
         royalUserValidTime, christmasGachaSeriesMstId, christmasGachaAnnounceUrl, highlightGachaSeriesMstId,
         limitBreakGachaList, anniversaryGachaSeriesMstId, anniversaryGachaAnnounceUrl, comebackGachaStartTime,
         comebackGachaEndTime, comebackGachaSeriesMstId, otherEventGachaInfoList, isThirdAnniversary,
         thirdAnniversaryGachaRateAssetBundleNameSuffix, thirdAnniversaryGachaRateResourceNamesSuffix,
         freeBaseGachaConduction, userAdData, eventCollectionGachaText, paidCollectionGachaTextList)
};

}  // namespace Varek::Net::Http::Gacha

namespace Varek {
using Net::Http::Gacha::GetGachaTopRes;
}  // namespace Varek
