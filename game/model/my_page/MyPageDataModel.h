#pragma once
#include "game/model/guild/GuildDataModel.h"
#include "game/model/guild/GuildUserModel.h"
#include "game/net/my_page/MyPageRecords.h"

namespace Varek::Model::MyPage {

// The fields of the home screen's answer, and what follows from them: MyPageDataModel{answer}.
struct MyPageDataModel : GetMyPageInfoRes {
  GuildDataModel GuildData() const { return {guildData.value_or(GuildDataRecord())}; }
  GuildUserModels GuildUserModelList() const { return GuildUserModelFactory::CreateList(guildMemberList); }

  int NightmareSearchButtonType() const { return nightmareSearchCountData.nightmareSearchButtonType; }
  int NightmareSearchCount() const { return nightmareSearchCountData.nightmareSearchCount; }

  int ExtraMissionEventId() const { return extraMissionInfo ? extraMissionInfo->extraMissionEventId : 0; }
  int ProgressingExtraMissionMstId() const {
    return extraMissionInfo ? extraMissionInfo->progressingExtraMissionMstId : 0;
  }
  std::vector<int> AchievedExtraMissionMstIdList() const {
    return extraMissionInfo ? extraMissionInfo->achievedExtraMissionMstIdList : std::vector<int>();
  }

  // Whether a direct, group or guild room has a message that the player hasn't opened.
  bool ReceivedNewMessage() const { return IsExistNewMessage(newMessageList); }
  static bool IsExistNewMessage(const std::vector<NewMessageList>& newMessageList);
};

}  // namespace Varek::Model::MyPage

namespace Varek {
using Model::MyPage::MyPageDataModel;
}  // namespace Varek
