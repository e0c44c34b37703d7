#pragma once
#include "game/net/common/PlainCall.h"
#include "game/net/common/StoringCall.h"
#include "game/net/quest_out_battle/QuestOutBattleRecords.h"

namespace Varek::Net::Http::QuestOutBattle {

// The calls of the quest screens. Local tables follow an answer before its caller hears of it; an error changes none.
//
//   const auto stage = co_await QuestOutBattleApi::GetStageData({.questStageMstId = id}, {}, onError);
class QuestOutBattleApi {
  static void Store(const UnlockRes& answer);
  static void Store(const SetStaminaRecoverRes& answer);
  static void Store(const GetUnitInfoRes& answer);
  static void Store(const SetUnitInfoRes& answer);

 public:
  using GveInfo = QuestGveInfo;

  static constexpr const char* GetResultUrl = "/api/quest/get_result";
  static constexpr const char* GetTutorialResultUrl = "/api/quest/get_tutorial_result";
  static constexpr const char* QuestSkipUrl = "/api/quest/quest_skip";

  static constexpr PlainCall<GetAttentionRes> GetAttention{"/api/quest/get_attention"};
  static constexpr StoringCall<GetMapListRes> GetVarekMapList{"/api/quest/get_varek_map_list", tablesOf<MapListRecord>};
  static constexpr StoringCall<GetAreaMapListRes, GetAreaMapListReq> GetVarekAreaMapList{
      "/api/quest/get_varek_area_map", tablesOf<QuestAreaPercentRecord, QuestAreaCharacterPercentRecord,
                                                QuestAreaMovieDataRecord, ImpossibleQuestAreaListRecord>};
  static constexpr StoringCall<GetVarekStageListRes, GetVarekStageListReq> GetVarekStageList{
      "/api/quest/get_varek_stage_list",
      tablesOf<StageListRecord, QuestMissionRecord, CampaignListRecord, InPossibleUnitQuestStageRecord>};
  static constexpr StoringCall<GetEventAreaListRes> GetVarekEventAreaList{"/api/quest/get_varek_event_area_list",
                                                                          tablesOf<EventAreaListRecord>};
  static constexpr PlainCall<CommonRes, CheckQuestStoryReq> CheckQuestStory{"/api/quest/check_quest_story"};
  static constexpr PlainCall<IsQuestOpenRes> IsQuestOpen{"/api/quest/is_quest_open"};
  static constexpr PlainCall<UserQuestRetireRes> UserQuestRetire{"/api/quest/user_retire"};

  static constexpr PlainCall<CheckLockQuestInfoRes, CheckLockQuestInfoReq> CheckLockQuestInfo{
      "/api/quest/check_lock_quest_info"};
  static constexpr PlainCall<UnlockRes, UnlockQuestReq> UnlockQuest{"/api/quest/unlock_quest", Store};
  // Afterwards the player's row is unknown until UserModelRepository::GetUserData has fetched it.
  static constexpr PlainCall<SetStaminaRecoverRes> SetStaminaRecover{"/api/quest/set_stamina_recover", Store};

  static constexpr StoringCall<GetStageDataRes, GetStageDataReq> GetStageData{
      "/api/quest/get_stage_data", tablesOf<StageDataRecord, StageNextRewardRecord, DropRewardListRecord,
                                            CampaignListRecord, DeckListRecord, QuestUnitCardBonusRewardRecord>};
  static constexpr PlainCall<GetStageRewardRes, GetStageRewardReq> GetStageReward{"/api/quest/get_stage_reward"};
  static constexpr PlainCall<CheckQuestEventRes, CheckQuestEventReq> CheckQuestEvent{"/api/quest/check_quest_event"};
  static constexpr PlainCall<CheckQuestUnitRes, CheckQuestUnitReq> CheckQuestUnit{"/api/quest/check_quest_unit"};
  static constexpr PlainCall<GetFriendListRes> GetFriendList{"/api/quest/get_friend_list"};
  static constexpr PlainCall<GetUnitQuestListRes, GetUnitQuestListReq> GetUnitQuestList{
      "/api/quest/get_unit_quest_list"};
  // After either, the stored party settings count as those of the server.
  static constexpr PlainCall<GetUnitInfoRes> GetUnitInfo{"/api/quest/get_unit_info", Store};
  static constexpr PlainCall<SetUnitInfoRes, SetUnitInfoReq> SetUnitInfo{"/api/quest/set_unit_info", Store};

  // These three are awaited, and give none when the call failed. Afterwards the player's row is fresh, and cards, jobs
  // and the collection are fetched again when they are needed. They also wait for the crystal balance, whether or not
  // it comes. A skip leaves the stored effects as they were.
  static RoutineOf<AwaitedAnswer<GetResultRes>> GetResult(GetResultReq request, ApiErrors onError = {});
  static RoutineOf<AwaitedAnswer<QuestSkipRes>> QuestSkip(QuestSkipReq request, ApiErrors onError = {});
  static RoutineOf<AwaitedAnswer<GetResultRes>> GetTutorialResult(GetTutorialResultReq request, ApiErrors onError = {});
  static Routine RefreshBalance();  // asks once, and ends whether or not it comes
};

}  // namespace Varek::Net::Http::QuestOutBattle
