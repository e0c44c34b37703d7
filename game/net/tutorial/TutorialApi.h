#pragma once
#include "game/data/user/UserDataRecord.h"
#include "game/net/common/StoringCall.h"

namespace Varek::Net::Http::Tutorial {

struct GetNextTutorialMstIdRes {
  int nextTutorialMstId{};
  RECORD(GetNextTutorialMstIdRes, nextTutorialMstId)
};

struct AgreeLegalDocumentRes : CommonRes {
  std::optional<Data::User::UserDataRecord> userData;
  RECORD(AgreeLegalDocumentRes, userData)
};

struct ReagreeLegalDocumentRes {
  bool success{};
  RECORD(ReagreeLegalDocumentRes, success)
};

struct IsViewReAgreementLegalDocumentRes {
  bool isViewReAgreementLegalDocument{};  // the documents have changed since the player agreed to them
  RECORD(IsViewReAgreementLegalDocumentRes, isViewReAgreementLegalDocument)
};

// The steps of a new player, and the legal documents, which are the first of them. A step may change the player's row:
// the old one is gone before the callback runs.
struct TutorialApi {
  static constexpr StoringCall<GetNextTutorialMstIdRes> GetNextTutorialMstId{"/api/tutorial/get_next_tutorial_mst_id",
                                                                             tablesOf<Data::User::UserDataRecord>};
  static constexpr StoringCall<AgreeLegalDocumentRes> AgreeLegalDocument{"/api/tutorial/agree_legal_document",
                                                                         tablesOf<Data::User::UserDataRecord>};
  static constexpr StoringCall<ReagreeLegalDocumentRes> ReagreeLegalDocument{"/api/tutorial/reAgreeLegalDocument"};
  static constexpr StoringCall<IsViewReAgreementLegalDocumentRes> IsViewReAgreementLegalDocument{
      "/api/tutorial/isViewReAgreementLegalDocument"};
};

}  // namespace Varek::Net::Http::Tutorial
