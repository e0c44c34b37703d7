/*
 * Defines what the deck calls send and receive. Requests name decks and cards by their data ids,
 * and most answers carry a flag and a message beside their data. DeckChange depends on the shape
 * of the answers it is used with: it reads result from each, and it picks up the player's row from
 * an answer that has a member called userData. Renaming either member therefore changes what that
 * call does.
 */
#pragma once
#include "engine/data/PlayersText.h"
#include "game/data/character_board/CharacterBoardDataRecords.h"
#include "game/data/deck/DeckDataRecord.h"
#include "game/data/user/UserDataRecord.h"
#include "game/data/user/UserProfileRecords.h"

namespace Varek::Net::Http::Deck {

using Data::CharacterBoard::CharacterBoardBonusDataListRecord;
using Data::Deck::DeckDataRecord;
using Data::Deck::DeckDetailDataRecord;
using Data::Deck::SupportJobDataRecord;
using Data::User::UserCharacterBonusData;
using Data::User::UserDataRecord;

// Its three members match the three tables in DeckApi::listTables, so the deck list and both kinds
// of bonus are fetched and cleared together.
struct DeckDataListRes {
  std::vector<DeckDataRecord> deckDataList;
  UserCharacterBonusData userCharacterBonusData;
  std::vector<CharacterBoardBonusDataListRecord> characterBoardBonusDataList;
  RECORD(DeckDataListRes, deckDataList, userCharacterBonusData, characterBoardBonusDataList)
};

struct DeckDetailDataListReq {
  int deckDataId{};
  RECORD(DeckDetailDataListReq, deckDataId)
};
// Slots and support jobs of the one deck that was asked for, matching DeckApi::slotTables.
struct DeckDetailDataListRes {
  std::vector<DeckDetailDataRecord> deckDetailDataList;
  std::vector<SupportJobDataRecord> supportJobList;
  RECORD(DeckDetailDataListRes, deckDetailDataList, supportJobList)
};

// The id 0 makes a new deck. Lists of slots have an entry for each, 0 for an empty one.
struct UpdateDeckCardDataReq {
  int deckDataId{}, characterDataId{}, multipleCharacterMstId{};
  std::string deckName;
  // The position in a list is the slot, so an empty one must be sent and not skipped: {501, 0,
  // 502} leaves the second slot free, while {501, 502} would move the last card into it.
  std::vector<int> weaponCardDataIds, protectorCardDataIds, nightMareCardDataIds, subWeaponCardDataIds,
      subProtectorCardDataIds, subNightMareCardDataIds;
  std::vector<int> activateLimitBreakSkillCardDataIds, supportJobCharacterMstIds;
  RECORD(UpdateDeckCardDataReq, deckDataId, characterDataId, multipleCharacterMstId, deckName, weaponCardDataIds,
         protectorCardDataIds, nightMareCardDataIds, subWeaponCardDataIds, subProtectorCardDataIds,
         subNightMareCardDataIds, activateLimitBreakSkillCardDataIds, supportJobCharacterMstIds)
};
struct UpdateDeckCardDataRes {
  bool result{};
  DeckDataRecord deckData;
  std::vector<DeckDetailDataRecord> deckDetailDataList;
  // DeckChange finds this member by its name at compile time and stores the row when result is
  // true. After a refusal it is ignored. Under another name the code would still compile, but the
  // row would no longer be stored.
  std::optional<UserDataRecord> userData;
  RECORD(UpdateDeckCardDataRes, result, deckData, deckDetailDataList, userData)
};

struct UpdateIsGvgDeckReq {
  int deckDataId{};
  RECORD(UpdateIsGvgDeckReq, deckDataId)
};
struct UpdateIsGvgDeckRes {
  bool result{};
  // There is no player's row in this answer although the call drops that table, so the row has to
  // be fetched again.
  std::string message;
  RECORD(UpdateIsGvgDeckRes, result, message)
};

struct UpdateIsGvgSubSetDeckReq {
  std::vector<int> deckDataIds;
  RECORD(UpdateIsGvgSubSetDeckReq, deckDataIds)
};
struct UpdateIsGvgSubSetDeckRes {
  bool result{};
  std::string message;
  // For the caller's use. DeckChange doesn't store these decks but drops the table, so the next
  // read brings the full list.
  std::vector<DeckDataRecord> deckDataList;
  RECORD(UpdateIsGvgSubSetDeckRes, result, message, deckDataList)
};

struct DeckCopyReq {
  int deckDataId{};
  RECORD(DeckCopyReq, deckDataId)
};
struct DeckCopyRes {
  bool result{};
  std::string message;
  // The request holds just the id of the source deck, so the name of the copy is known from here.
  PlayersText deckName;
  RECORD(DeckCopyRes, result, message, deckName)
};

struct DeckDeleteReq {
  std::vector<int> deckDataIds;
  RECORD(DeckDeleteReq, deckDataIds)
};
struct DeckDeleteRes {
  bool result{};
  std::string message;
  // Handed to the caller and not stored, as with the sub set.
  std::vector<DeckDataRecord> deckDataList;
  RECORD(DeckDeleteRes, result, message, deckDataList)
};

struct DeckRenameReq {
  int deckDataId{};
  std::string deckName;
  RECORD(DeckRenameReq, deckDataId, deckName)
};
struct DeckRenameRes {
  bool result{};
  std::string message;
  RECORD(DeckRenameRes, result, message)
};

struct DeckCreateReq {
  // One flat list without slots or kinds, unlike the lists in UpdateDeckCardDataReq, so positions
  // carry no promise here.
  std::vector<int> cardDataIds;
  std::string deckName;
  RECORD(DeckCreateReq, cardDataIds, deckName)
};
struct DeckCreateRes {
  bool result{};
  std::string message;
  PlayersText deckName;
  // The id under which the new deck can be asked for. The local deck tables have been dropped by
  // then and don't contain it until they are fetched.
  int deckDataId{};
  RECORD(DeckCreateRes, result, message, deckName, deckDataId)
};

// The wishes, and the slots as they are now.
struct DeckRecommendReq {
  int attribute{};  // a CardRefineAttribute
  int characterDataId{};
  bool isSubDeck{};                           // the side that is to be filled
  int preferenceAttackType{};                 // a CardAttackType
  std::vector<int> useWeaponCardDetailTypes;  // empty: any
  // Both sides are sent, whichever of them isSubDeck selects.
  std::vector<int> weaponCardDataIds, protectorCardDataIds, nightMareCardDataIds, subWeaponCardDataIds,
      subProtectorCardDataIds, subNightMareCardDataIds;
  RECORD(DeckRecommendReq, attribute, characterDataId, isSubDeck, preferenceAttackType, useWeaponCardDetailTypes,
         weaponCardDataIds, protectorCardDataIds, nightMareCardDataIds, subWeaponCardDataIds, subProtectorCardDataIds,
         subNightMareCardDataIds)
};
struct DeckRecommendRes {
  // Named success and not result, so this answer wouldn't compile in a DeckChange. It belongs to a
  // plain StoringCall that names no tables.
  bool success{};
  std::string message;
  // The same six lists as in UpdateDeckCardDataReq, so a proposal can be carried over list by list
  // when the player accepts it.
  std::vector<int> weaponCardDataIds, protectorCardDataIds, nightMareCardDataIds, subWeaponCardDataIds,
      subProtectorCardDataIds, subNightMareCardDataIds;
  RECORD(DeckRecommendRes, success, message, weaponCardDataIds, protectorCardDataIds, nightMareCardDataIds,
         subWeaponCardDataIds, subProtectorCardDataIds, subNightMareCardDataIds)
};

struct GetBonusDeckReq {
  int questAreaMstId{};
  RECORD(GetBonusDeckReq, questAreaMstId)
};
struct GetBonusDeckRes {
  // Ids without the decks themselves. There is no flag either, so an empty list is how the answer
  // says that there are none.
  std::vector<int> deckDataIdList;
  RECORD(GetBonusDeckRes, deckDataIdList)
};

struct GetIsGvgOpenRes {
  // False unless the server sets it, so an answer without the field counts as closed.
  bool isGvgOpen{};
  RECORD(GetIsGvgOpenRes, isGvgOpen)
};

}  // namespace Varek::Net::Http::Deck
