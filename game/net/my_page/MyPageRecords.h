/*
 * Describes the one large answer that fills the home screen. The small records come first and are
 * gathered by GetMyPageInfoRes at the end, mostly as optionals or lists, so a part that the server
 * leaves out stays empty instead of looking like a part full of zeros. Each struct names its
 * fields a second time in RECORD, in the order of declaration, and the two lists have to be kept
 * in step when a field is added, renamed or removed.
 */
#pragma once
#include "game/data/chat/ChatRoomRecords.h"
#include "game/data/clean/CleanRecords.h"
#include "game/data/guild/GuildMemberInfo.h"
#include "game/data/my_page/LoginBonusDataRecord.h"
#include "game/data/nightmare_search/NightmareSearchDataRecord.h"
#include "game/net/common/EffectRateInfo.h"

namespace Varek::Net::Http::MyPage {

struct WallBannerText {
  int bannerMstId{};
  std::string text;
  DateTime startTime, endTime;
  // Kept as a plain int, so it can also hold a number for which the enum has no name; code that
  // switches over it needs a default case.
  int optionType{};  // a BannerOptionType

  RECORD(WallBannerText, bannerMstId, text, startTime, endTime, optionType)
};

struct ProductPaymentStatus {
  int purchaseOptionType{};
  bool purchaseOptionStatus{};

  RECORD(ProductPaymentStatus, purchaseOptionType, purchaseOptionStatus)
};

struct ExtraMissionInfo {
  int extraMissionEventId{};
  // Finished missions form a list, while the mission in progress is a single id that starts at 0.
  // At most one mission can therefore be reported as under way.
  std::vector<int> achievedExtraMissionMstIdList;
  int progressingExtraMissionMstId{};

  RECORD(ExtraMissionInfo, extraMissionEventId, achievedExtraMissionMstIdList, progressingExtraMissionMstId)
};

// An effect of the season, behind and in front of the home screen.
struct SpecialBackgroundDustEffectInfo {
  std::string backEffectResourceName, backEffectAssetBundleName, frontEffectResourceName, frontEffectAssetBundleName;
  int displayType{};
  std::optional<EffectRateInfo> effectRateInfo;

  RECORD(SpecialBackgroundDustEffectInfo, backEffectResourceName, backEffectAssetBundleName, frontEffectResourceName,
         frontEffectAssetBundleName, displayType, effectRateInfo)
};

struct BackgroundInfo {
  int id{};
  // A background without an effect has an empty optional here, so each entry of the list is to be
  // tested by itself before its resource names are read.
  std::optional<SpecialBackgroundDustEffectInfo> specialBackgroundDustEffectInfo;

  RECORD(BackgroundInfo, id, specialBackgroundDustEffectInfo)
};

struct SwitchableBackgroundInfo {
  std::vector<BackgroundInfo> backgroundInfoList;
  // Look at this flag before using the id below: that id is 0 by default, and so can't tell by
  // itself whether a background is forced.
  bool isForceBackground{};
  int forceBackgroundId{};
  std::string forceBackgroundPopupMessage;

  RECORD(SwitchableBackgroundInfo, backgroundInfoList, isForceBackground, forceBackgroundId,
         forceBackgroundPopupMessage)
};

// The two batches of movies that play on arrival.
struct MovieResourceMstIdModel {
  std::vector<int> orderA, orderB;
  RECORD(MovieResourceMstIdModel, orderA, orderB)
};

struct ScratchGachaInfo {
  int scratchGachaDataId{}, transitionType{};
  RECORD(ScratchGachaInfo, scratchGachaDataId, transitionType)
};

struct ComebackActiveGuildInfo {
  std::string assetBundleName, resourceName, title, explanation;
  RECORD(ComebackActiveGuildInfo, assetBundleName, resourceName, title, explanation)
};

struct VozTournamentInfo {
  // The badge has a flag of its own, and nothing in the record ties it to the button's flag.
  bool isShowVozTournamentButton{}, isShowVozTournamentButtonBadge{};
  RECORD(VozTournamentInfo, isShowVozTournamentButton, isShowVozTournamentButtonBadge)
};

struct RoyalUserServiceInfo {
  bool isRoyalUser{};
  int careerCount{}, cleaningTime{};
  std::string serviceMessage;
  // A 64-bit number, unlike the DateTime fields of WallBannerText and VozMvpAwardInfo; it needs a
  // conversion before it can be compared with them.
  int64_t endTime{};

  RECORD(RoyalUserServiceInfo, isRoyalUser, careerCount, cleaningTime, serviceMessage, endTime)
};

struct GuildSolicitationInfo {
  std::string assetBundleName, resourceName;
  RECORD(GuildSolicitationInfo, assetBundleName, resourceName)
};

// The comeback variant below is an alias of this struct, not a type of its own. A field added here
// appears in both, and overloads can't tell the two apart.
struct ColosseumSolicitationInfo {
  std::string assetBundleName, resourceName, url;
  RECORD(ColosseumSolicitationInfo, assetBundleName, resourceName, url)
};
using ColosseumComebackSolicitationInfo = ColosseumSolicitationInfo;

struct WatchingInfo {
  int battleNum{}, gvgDataId{}, fireShardId{}, winVozGuildDataId{};
  RECORD(WatchingInfo, battleNum, gvgDataId, fireShardId, winVozGuildDataId)
};

struct VozMvpAwardInfo {
  bool isShowMvpButton{}, isWinGuild{};
  DateTime mvpAwardStartTime;
  // Optional inside a record that is itself optional in GetMyPageInfoRes, so two tests are needed
  // before a battle's ids can be read.
  std::optional<WatchingInfo> watchingInfo;

  RECORD(VozMvpAwardInfo, isShowMvpButton, isWinGuild, mvpAwardStartTime, watchingInfo)
};

// All that the home screen shows. Times are Japan's.
struct GetMyPageInfoRes {
  // Empty when the answer has no guild row. The member list below needs no such test, as a loop
  // over an empty vector does nothing.
  std::optional<GuildDataRecord> guildData;
  int presentNum{};
  std::vector<GuildMemberInfo> guildMemberList;
  int myRankAtGuild{}, missionClearCount{}, guildInvitationCount{};
  std::vector<int> bannerMstIds, wallBannerMstIds;
  std::vector<WallBannerText> wallBannerTextList;
  bool isQuestOpen{};       // a battle was interrupted, and can go on
  bool isLoseQuestExist{};  // it has been lost meanwhile
  int openQuestStageMstId{};
  bool isGveQuestOpen{};
  // A plain member like nightmareSearchCountData below: it is there in every answer, with its
  // default values if nothing has filled it.
  CleanInfoData cleanInfoData;
  std::vector<LoginBonusDataRecord> loginBonusDataList;  // granted with this answer
  int navigatorTalkMstId{};                              // 0: none
  Data::NightmareSearch::NightmareSearchCountDataRecord nightmareSearchCountData;
  std::vector<NewMessageList> newMessageList;
  std::vector<ProductPaymentStatus> productPaymentStatusList;
  int refreshTime{};  // the hour at which a new day begins
  std::optional<ExtraMissionInfo> extraMissionInfo;
  bool gachaConduction{};
  std::optional<SpecialBackgroundDustEffectInfo> specialBackgroundDustEffectInfo;
  std::optional<SwitchableBackgroundInfo> switchableBackgroundInfo;
  std::optional<MovieResourceMstIdModel> movieResourceMstIds;
  std::optional<ScratchGachaInfo> scratchGacha;
  std::optional<ComebackActiveGuildInfo> comebackActiveGuild;
  // isUnreadLetter is an int in spite of its name. Test it against 0: a value such as 2 counts as
  // true in a condition, but `2 == true` is false.
  int isUnreadLetter{}, vozQualifierStatus{};
  std::optional<VozTournamentInfo> vozTournamentInfo;
  bool freeBaseGachaConduction{};
  // Three independent optionals of one type, with no number 3 among them. The second or fourth may
  // be present without the first, so each is tested separately.
  std::optional<RoyalUserServiceInfo> royalUserService, royalUserService2, royalUserService4;
  std::optional<GuildSolicitationInfo> suggestGuild;
  std::optional<ColosseumSolicitationInfo> suggestGvg;
  std::optional<ColosseumComebackSolicitationInfo> suggestGvgComeback;
  std::optional<VozMvpAwardInfo> vozMvpAwardInfo;

  RECORD(GetMyPageInfoRes, guildData, presentNum, guildMemberList, myRankAtGuild, missionClearCount,
         guildInvitationCount, bannerMstIds, wallBannerMstIds, wallBannerTextList, isQuestOpen, isLoseQuestExist,
         openQuestStageMstId, isGveQuestOpen, cleanInfoData, loginBonusDataList, navigatorTalkMstId,
         nightmareSearchCountData, newMessageList, productPaymentStatusList, refreshTime, extraMissionInfo,
         gachaConduction, specialBackgroundDustEffectInfo, switchableBackgroundInfo, movieResourceMstIds, scratchGacha,
         comebackActiveGuild, isUnreadLetter, vozQualifierStatus, vozTournamentInfo, freeBaseGachaConduction,
         royalUserService, royalUserService2, royalUserService4, suggestGuild, suggestGvg, suggestGvgComeback,
         vozMvpAwardInfo)
};

}  // namespace Varek::Net::Http::MyPage

namespace Varek {
using Net::Http::MyPage::GetMyPageInfoRes;
using Net::Http::MyPage::WallBannerText;
}  // namespace Varek
