/*
 * Answers the requests with which a client takes a new player through the first run. The handlers
 * for the first documents, the name and the character share Change, which holds them to the step
 * they belong to and completes it once their own work is done. Asking for the next step and
 * agreeing to changed documents go around Change, since neither is tied to a refusal or to one
 * moment. The step itself is kept with the player, so what the client claims is compared with it.
 */
#include "engine/data/Text.h"
#include "game/net/tutorial/TutorialApi.h"
#include "standin/card/Decks.h"
#include "standin/player/FirstRun.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek::Net::Http::Tutorial;
using Korvo::BriscEmptyReq;

static constexpr int longestName = 10;
static constexpr const char* forbiddenWord = "ngword";  // as for the partner's filter
// The ids have a gap at 4, so membership has to be tested against the list and not against a
// range.
static constexpr int charactersToChoose[] = {1, 2, 3, 5};

// A refusal changes nothing, and is for the client to show.
static ChangedUserRes Change(Player& player, FirstRunStep step, auto action) {
  // The action runs between the check and the completion: a Require that fails inside it leaves
  // the step open for another try. The user data is read last, so the answer carries what the
  // action changed.
  return OrRefusal<ChangedUserRes>(&ChangedUserRes::message, [&] {
    RequireFirstRunStep(player, step);
    action();
    CompleteFirstRunStep(player, step);
    ChangedUserRes answer;
    answer.success = true;
    answer.userData = UserDataOf(player);
    return answer;
  });
}

// --- Where the player stands. The cleaning alone is reported by the client.

static const Handler next(TutorialApi::GetNextTutorialMstIdUrl, [](const GetNextTutorialMstIdReq& request,
                                                                   Player& player) {
  // A report counts if the client and the stored step both say Cleaning. One that is repeated or
  // comes late completes nothing and is simply told the current step.
  const bool isReport = request.currentTutorialMstId == static_cast<int>(FirstRunStep::Cleaning);
  if (isReport && FirstRunStepOf(player) == FirstRunStep::Cleaning)
    CompleteFirstRunStep(player, FirstRunStep::Cleaning);
  // The step is read again here, so a report that was just accepted is answered with the step
  // after it.
  return GetNextTutorialMstIdRes{static_cast<int>(FirstRunStepOf(player))};
});

// --- Legal documents

static const Handler agree(TutorialApi::AgreeLegalDocument.url, [](const BriscEmptyReq&, Player& player) {
  return Change(player, FirstRunStep::Documents, [&] { AgreeToLegalDocuments(player); });
});

static const Handler isChanged(TutorialApi::IsViewReAgreementLegalDocument.url,
                               [](const BriscEmptyReq&, Player& player) {
                                 // This is the version the server holds, not the player's. With 3
                                 // here, a player who agreed to 2 must agree again, and one who
                                 // agreed to 3 need not.
                                 const int held = player.world.config.One<LegalDocuments>().version;
                                 return IsViewReAgreementLegalDocumentRes{player.One<LegalDocuments>().version < held};
                               });

// No step is required or completed, so this works wherever the player stands.
static const Handler reagree(TutorialApi::ReagreeLegalDocument.url, [](const BriscEmptyReq&, Player& player) {
  AgreeToLegalDocuments(player);
  return ReagreeLegalDocumentRes{true};
});

// --- Who the player is

static const Handler name(TutorialApi::SetUserName.url, [](const SetUserNameReq& request, Player& player) {
  return Change(player, FirstRunStep::Name, [&] {
    // The length is counted in UTF-16 units, so a character outside the basic plane, as many emoji
    // are, takes two of the ten.
    Require(!Engine::IsBlank(request.userName) && Engine::Utf16Length(request.userName) <= longestName,
            "This name can't be used.");
    // The word is refused anywhere within the name: "myngword1" is short enough but fails here.
    Require(request.userName.find(forbiddenWord) == std::string::npos, "This name can't be used.");
    UserDataOf(player).name = request.userName;
  });
});

static const Handler character(TutorialApi::SetCharacter.url, [](const SetCharacterReq& request, Player& player) {
  return Change(player, FirstRunStep::Character, [&] {
    // Checked before BeginAs, so that an id outside the list never reaches it.
    Require(std::ranges::count(charactersToChoose, request.characterMstId) > 0, "Nobody of that name is here.");
    BeginAs(player, request.characterMstId);
  });
});

}  // namespace Standin
