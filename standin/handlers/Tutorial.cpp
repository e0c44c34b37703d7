/*
 * Steers a player through the first steps: which tutorial comes next, and whether the legal
 * documents in force have been accepted. Agree copies the world's record, version included, to the
 * player; the re-agreement check compares those two versions, so agreeing settles it until the
 * world's version rises.
 */
#include "game/model/user/UserModel.h"
#include "game/net/tutorial/TutorialApi.h"
#include "standin/Handler.h"
#include "standin/PlayerRecords.h"

namespace Standin {

using namespace Varek::Net::Http::Tutorial;
using Korvo::BriscEmptyReq;
using Varek::Model::User::GameStatusType;

struct TutorialProgress {
  int nextTutorialMstId = 1;
  RECORD(TutorialProgress, nextTutorialMstId)
};

static void Agree(Player& player) { player.One<LegalDocuments>() = player.world.shared.One<LegalDocuments>(); }

static const Handler next("/api/tutorial/get_next_tutorial_mst_id", [](const BriscEmptyReq&, Player& player) {
  return GetNextTutorialMstIdRes{player.One<TutorialProgress>().nextTutorialMstId};
});

// This agreement also sets the tutorial to 2, whereas reAgreeLegalDocument leaves progress and
// gameStatus alone.
static const Handler agree("/api/tutorial/agree_legal_document", [](const BriscEmptyReq&, Player& player) {
  Agree(player);
  player.One<TutorialProgress>().nextTutorialMstId = 2;
  UserDataOf(player).gameStatus = static_cast<int>(GameStatusType::doingIntroductionTutorial);
  AgreeLegalDocumentRes answer;
  answer.success = true;
  answer.userData = UserDataOf(player);
  return answer;
});

static const Handler isChanged("/api/tutorial/isViewReAgreementLegalDocument",
                               [](const BriscEmptyReq&, Player& player) {
                                 // Here held is the world's version: 3 there and 2 with the player
                                 // gives true.
                                 const int held = player.world.shared.One<LegalDocuments>().version;
                                 return IsViewReAgreementLegalDocumentRes{player.One<LegalDocuments>().version < held};
                               });

static const Handler reagree("/api/tutorial/reAgreeLegalDocument", [](const BriscEmptyReq&, Player& player) {
  Agree(player);
  return ReagreeLegalDocumentRes{true};
});

}  // namespace Standin
