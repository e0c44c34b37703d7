#pragma once
#include "engine/data/PlayersText.h"
#include "engine/data/Record.h"
#include "game/Varek.h"

// The award for the best player of a match of the championship. Japan's time.
namespace Varek::Net::Http::VozMvpAward {

struct GetGvgMvpDataReq {
  int battleNum{}, gvgDataId{};
  RECORD(GetGvgMvpDataReq, battleNum, gvgDataId)
};

struct GetGvgMvpDataRes {
  struct GvgData {
    int battleNum{}, gvgDataId{};
    int mvpGuildDataId{};  // the winner
    int firestoreId{};     // where the battle's documents are, from 1
    RECORD(GvgData, battleNum, gvgDataId, mvpGuildDataId, firestoreId)
  };
  struct GuildData {
    int guildDataIdA{};
    PlayersText guildNameA;
    int countryCodeA{};
    std::string countryNameA;
    int guildDataIdB{};
    PlayersText guildNameB;
    int countryCodeB{};
    std::string countryNameB;
    RECORD(GuildData, guildDataIdA, guildNameA, countryCodeA, countryNameA, guildDataIdB, guildNameB, countryCodeB,
           countryNameB)
  };
  struct MvpUserData {
    int userId{};
    PlayersText userName;
    int characterMstId{}, countryCode{};
    std::string countryName;
    RECORD(MvpUserData, userId, userName, characterMstId, countryCode, countryName)
  };

  int eventId{};
  GvgData gvgData;
  GuildData guildData;
  MvpUserData mvpUserData;
  DateTime endTime;
  bool isMvpGuildUser{};  // the player belongs to the winner

  const std::string& MvpGuildName() const {
    return gvgData.mvpGuildDataId == guildData.guildDataIdA ? guildData.guildNameA : guildData.guildNameB;
  }
  RECORD(GetGvgMvpDataRes, eventId, gvgData, guildData, mvpUserData, endTime, isMvpGuildUser)
};

}  // namespace Varek::Net::Http::VozMvpAward
