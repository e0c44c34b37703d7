/*
 * Leads a new player through the first run by keeping two records in step: the user's gameStatus
 * and the number of the next step. The status alone decides whether the run has not begun or is
 * over; the number is read only in between. GoTo is the one place that writes both, whether a step
 * is completed or the run is skipped.
 */
#include "standin/player/FirstRun.h"

#include "game/model/user/UserModel.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/ApiError.h"

namespace Standin {

using Varek::Model::User::GameStatusType;
using enum GameStatusType;

struct TutorialProgress {
  int nextTutorialMstId = 1;
  // GoTo sets this at every step, so it is the end of the run only once the player is Over.
  Engine::DateTime endTime;
  RECORD(TutorialProgress, nextTutorialMstId, endTime)
};

static constexpr int Status(GameStatusType status) { return static_cast<int>(status); }

FirstRunStep FirstRunStepOf(Player& player) {
  const int status = UserDataOf(player).gameStatus;
  if (status == Status(introductionTutorialCleared)) return FirstRunStep::Over;
  if (status == Status(introductionTutorialIsNotStart)) return FirstRunStep::Documents;
  return static_cast<FirstRunStep>(player.One<TutorialProgress>().nextTutorialMstId);
}

Engine::DateTime FirstRunEndOf(Player& player) { return player.One<TutorialProgress>().endTime; }

void RequireFirstRunStep(Player& player, FirstRunStep step) {
  Require(FirstRunStepOf(player) == step, "This belongs to another page of your story.");
}

static void GoTo(Player& player, FirstRunStep to) {
  auto& user = UserDataOf(player);  // first of all: a new player may be made one who has played it
  player.One<TutorialProgress>() = {static_cast<int>(to), player.world.Now()};
  const bool isBefore = to == FirstRunStep::Documents, isOver = to == FirstRunStep::Over;
  user.gameStatus = Status(isOver     ? introductionTutorialCleared
                           : isBefore ? introductionTutorialIsNotStart
                                      : doingIntroductionTutorial);
}

void CompleteFirstRunStep(Player& player, FirstRunStep step) {
  RequireFirstRunStep(player, step);
  // Battle is 6 and Over is 100, so adding one, as for the other steps, would lead to a step that
  // doesn't exist.
  GoTo(player,
       step == FirstRunStep::Battle ? FirstRunStep::Over : static_cast<FirstRunStep>(static_cast<int>(step) + 1));
}

void AgreeToLegalDocuments(Player& player) { player.One<LegalDocuments>() = player.world.config.One<LegalDocuments>(); }

void SkipFirstRun(Player& player, FirstRunStep to) {
  GoTo(player, to);
  // Who lands past Documents never completes that step, so the agreement is noted here.
  if (to != FirstRunStep::Documents) AgreeToLegalDocuments(player);
}

}  // namespace Standin
