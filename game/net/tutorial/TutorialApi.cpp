#include "game/net/tutorial/TutorialApi.h"

#include "common/data/Rdb.h"

namespace Varek::Net::Http::Tutorial {

using Data::User::UserDataRecord;

ApiCall<GetNextTutorialMstIdRes> TutorialApi::GetNextTutorialMstId(Callback<GetNextTutorialMstIdRes> callback,
                                                                   ApiErrors onError) {
  const auto forgetUser = [callback = std::move(callback)](const GetNextTutorialMstIdRes& answer) {
    Rdb::Instance().DeleteAll(RecordTypeOf<UserDataRecord>());
    if (callback) callback(answer);
  };
  return AppMsgPackDataApi::Post<GetNextTutorialMstIdRes>("/api/tutorial/get_next_tutorial_mst_id", std::nullopt,
                                                          forgetUser, std::move(onError));
}

ApiCall<AgreeLegalDocumentRes> TutorialApi::AgreeLegalDocument(Callback<AgreeLegalDocumentRes> callback,
                                                               ApiErrors onError) {
  const auto store = [callback = std::move(callback)](const AgreeLegalDocumentRes& answer) {
    Rdb::Instance().DeleteAll(RecordTypeOf<UserDataRecord>());
    Rdb::Instance().RegistrationDataAtLocalDB(answer);
    if (callback) callback(answer);
  };
  return AppMsgPackDataApi::Post<AgreeLegalDocumentRes>("/api/tutorial/agree_legal_document", std::nullopt, store,
                                                        std::move(onError));
}

ApiCall<ReagreeLegalDocumentRes> TutorialApi::ReagreeLegalDocument(Callback<ReagreeLegalDocumentRes> callback,
                                                                   ApiErrors onError) {
  return AppMsgPackDataApi::Post<ReagreeLegalDocumentRes>("/api/tutorial/reAgreeLegalDocument", std::nullopt,
                                                          std::move(callback), std::move(onError));
}

ApiCall<IsViewReAgreementLegalDocumentRes> TutorialApi::IsViewReAgreementLegalDocument(
    Callback<IsViewReAgreementLegalDocumentRes> callback, ApiErrors onError) {
  return AppMsgPackDataApi::Post<IsViewReAgreementLegalDocumentRes>(
      "/api/tutorial/isViewReAgreementLegalDocument", std::nullopt, std::move(callback), std::move(onError));
}

}  // namespace Varek::Net::Http::Tutorial
