#pragma once
#include "game/data/user/UserDataRecord.h"
#include "game/net/http/common/AppMsgPackDataApi.h"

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
  template <class Res>
  using Callback = std::function<void(const Res&)>;

  static ApiCall<GetNextTutorialMstIdRes> GetNextTutorialMstId(Callback<GetNextTutorialMstIdRes> callback = {},
                                                               ApiErrors onError = {});
  static ApiCall<AgreeLegalDocumentRes> AgreeLegalDocument(Callback<AgreeLegalDocumentRes> callback,
                                                           ApiErrors onError = {});
  static ApiCall<ReagreeLegalDocumentRes> ReagreeLegalDocument(Callback<ReagreeLegalDocumentRes> callback,
                                                               ApiErrors onError = {});
  static ApiCall<IsViewReAgreementLegalDocumentRes> IsViewReAgreementLegalDocument(
      Callback<IsViewReAgreementLegalDocumentRes> callback = {}, ApiErrors onError = {});
};

}  // namespace Varek::Net::Http::Tutorial
