#pragma once
#include "game/net/common/PlainCall.h"
#include "game/net/tutorial/TutorialRecords.h"

namespace Varek::Net::Http::Tutorial {

// The steps of a new player, and the legal documents, which are the first of them. A step may change the player's row:
// the old one is gone before the callback runs.
class TutorialApi {
  static constexpr auto& user = tablesOf<Data::User::UserDataRecord>;
  static void AfterGachaTop(const GetTutorialGachaTopRes&);
  static void AfterDraw(const TutorialGachaExecRes& answer);

 public:
  // The names have stayed from an earlier order of the steps.
  enum class TutorialMst {
    UserName = 1,
    World,
    FavoriteMember,
    QuestStart,
    QuestResult,
    Gacha,
    Mission,
    Home,
    Finish = 100
  };

  static constexpr const char* GetNextTutorialMstIdUrl = "/api/tutorial/get_next_tutorial_mst_id";
  // Asks where the player stands.
  static ApiCall<GetNextTutorialMstIdRes, Korvo::BriscEmptyReq> GetNextTutorialMstId(
      const AnswerCallback<GetNextTutorialMstIdRes>& callback = {}, const ApiErrors& onError = {});
  // Completes a step. Only the last one changes the player's row.
  static ApiCall<GetNextTutorialMstIdRes, GetNextTutorialMstIdReq> GetNextTutorialMstId(
      int currentTutorialMstId, const AnswerCallback<GetNextTutorialMstIdRes>& callback, const ApiErrors& onError);

  static constexpr StoringCall<AgreeLegalDocumentRes> AgreeLegalDocument{"/api/tutorial/agree_legal_document", user};
  static constexpr PlainCall<ReagreeLegalDocumentRes> ReagreeLegalDocument{"/api/tutorial/reAgreeLegalDocument"};
  static constexpr PlainCall<IsViewReAgreementLegalDocumentRes> IsViewReAgreementLegalDocument{
      "/api/tutorial/isViewReAgreementLegalDocument"};

  static constexpr StoringCall<SetUserNameRes, SetUserNameReq> SetUserName{"/api/tutorial/set_user_name", user};
  static constexpr StoringCall<SetFavoriteMemberRes, SetFavoriteMemberReq> SetFavoriteMember{
      "/api/tutorial/set_favorite_member", user};
  static constexpr StoringCall<SetCharacterRes, SetCharacterReq> SetCharacter{"/api/tutorial/set_character"};
  static constexpr StoringCall<DebugInitDataRes> DebugInitData{"/api/tutorial/debug_init_data", user};

  static constexpr PlainCall<GetTutorialCardInfoRes, GetTutorialCardInfoReq> GetTutorialCardInfo{
      "/api/tutorial/get_tutorial_card_info"};
  static constexpr PlainCall<GetTutorialQuestInfoRes> GetTutorialQuestInfo{"/api/tutorial/get_tutorial_quest_info"};
  static constexpr PlainCall<GetTutorialQuestResultInfoRes> GetTutorialQuestResultInfo{
      "/api/tutorial/get_tutorial_quest_result_info"};

  static constexpr PlainCall<GetTutorialGachaTopRes> GetGachaTopInfo{"/api/tutorial/get_tutorial_gacha", AfterGachaTop};
  static constexpr PlainCall<TutorialGachaExecRes> GachaExec{"/api/tutorial/tutorial_gacha_exec", AfterDraw};
  // A draw that may be repeated. The server only lists what was drawn; the callback gets that as any draw's result.
  static constexpr const char* QuarnTutorialGachaDrawnResultUrl = "/api/tutorial/quarn_tutorial_gacha_drawn_result";
  static ApiCall<Gacha::QuarnTutorialGachaDrawnResultRes, Korvo::BriscEmptyReq> QuarnTutorialGachaDrawnResult(
      std::function<void(const TutorialGachaExecRes&)> callback, const ApiErrors& onError = {});
  // Makes the last of those count.
  static constexpr PlainCall<TutorialGachaExecRes> QuarnTutorialGachaExec{"/api/tutorial/quarn_tutorial_gacha_exec"};

  static inline bool isReroll = false;  // the player has drawn before, and may hear one more line
};

}  // namespace Varek::Net::Http::Tutorial
