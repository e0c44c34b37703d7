/*
 * Holds the requests and answers of the tutorial's calls, from the legal documents and the name to
 * the quest and the gacha. Most are plain fields that start at zero or empty. Answers that may
 * bring a new player's row share one type, and the draw's answer is filled either by the server or
 * by the client itself.
 */
#pragma once
#include "game/net/common/StoringCall.h"
#include "game/net/gacha/GachaExecRes.h"
#include "game/net/gacha/GetTutorialGachaTopRes.h"

namespace Varek::Data::Tutorial {

// The type and the id belong together: objectId alone doesn't tell what the reward is. num is the
// amount.
struct TutorialQuestRewardRecord : RecordBase {
  int objectType{}, objectId{}, num{};
  RECORD(TutorialQuestRewardRecord, objectType, objectId, num)
};

}  // namespace Varek::Data::Tutorial

namespace Varek::Net::Http::Tutorial {

using Gacha::GetTutorialGachaTopRes;

struct GetNextTutorialMstIdReq {
  int currentTutorialMstId{};  // the step that has just been completed
  RECORD(GetNextTutorialMstIdReq, currentTutorialMstId)
};

// The value 100, TutorialMst::Finish, makes AfterStep delete the stored player's row.
struct GetNextTutorialMstIdRes {
  int nextTutorialMstId{};
  RECORD(GetNextTutorialMstIdRes, nextTutorialMstId)
};

struct GetTutorialCardInfoReq {
  int tutorialMstId{};
  RECORD(GetTutorialCardInfoReq, tutorialMstId)
};

// Also the element type of the list in GetTutorialQuestInfoRes, so a field added here changes both
// answers.
struct GetTutorialCardInfoRes {
  int cardMstId{};
  RECORD(GetTutorialCardInfoRes, cardMstId)
};

struct GetTutorialQuestInfoRes {
  std::vector<GetTutorialCardInfoRes> cardMstIdList;
  RECORD(GetTutorialQuestInfoRes, cardMstIdList)
};

struct GetTutorialQuestResultInfoRes {
  std::vector<Data::Tutorial::TutorialQuestRewardRecord> tutorialQuestRewardList;
  int exp{}, jobExp{}, coin{}, money{};

  RECORD(GetTutorialQuestResultInfoRes, tutorialQuestRewardList, exp, jobExp, coin, money)
};

struct SetUserNameReq {
  std::string userName;
  RECORD(SetUserNameReq, userName)
};

struct SetFavoriteMemberReq {
  int kavriMemberMstId{};
  RECORD(SetFavoriteMemberReq, kavriMemberMstId)
};

struct SetCharacterReq {
  int characterMstId{};
  RECORD(SetCharacterReq, characterMstId)
};

// A step that changes the player's row. One that is turned down is no error: the caller shows the message.
struct ChangedUserRes : CommonRes {
  // Optional, since an answer may come without a row. The four aliases below are one and the same
  // type: a field added for one call appears in all of them, and overloads can't tell them apart.
  std::optional<Data::User::UserDataRecord> userData;
  RECORD(ChangedUserRes, userData)
};
using SetUserNameRes = ChangedUserRes;
using SetFavoriteMemberRes = ChangedUserRes;
using SetCharacterRes = ChangedUserRes;
using AgreeLegalDocumentRes = ChangedUserRes;
using DebugInitDataRes = CommonRes;

// Only success: neither a message to show nor a row to store, so its call is a PlainCall.
struct ReagreeLegalDocumentRes {
  bool success{};
  RECORD(ReagreeLegalDocumentRes, success)
};

struct IsViewReAgreementLegalDocumentRes {
  bool isViewReAgreementLegalDocument{};  // the documents have changed since the player agreed to them
  RECORD(IsViewReAgreementLegalDocumentRes, isViewReAgreementLegalDocument)
};

// AsDraw builds this by position, the draw first and then the step, so the order of the two fields
// matters.
struct TutorialGachaExecRes {
  GachaExecRes gachaExecRes;
  int nextTutorialMstId{};

  RECORD(TutorialGachaExecRes, gachaExecRes, nextTutorialMstId)
};

}  // namespace Varek::Net::Http::Tutorial
