/*
 * Leads from a tapped figure to its player's profile and holds back what players write until it
 * may be published. Each text goes through InputFilter first and then to MayPublish. FilterString
 * continues with a callback, while the other two hand back a routine for the caller to await.
 */
#include "game/controller/guild/BaseGuildController.h"

#include "game/controller/common/WordCheck.h"
#include "game/event_handler/profile/ProfileTopInitialData.h"
#include "game/global/InputFilter.h"
#include "game/global/language/TextKey.h"
#include "game/model/character/CharacterModel.h"

namespace Varek::Controller::Guild {

namespace {

constexpr TextKey nameOfName{19481}, nameOfComment{19484};

// Text and callback are owned here, as FilterString returns before the verdict. A refusal simply
// drops the callback.
Routine GoOnWhenPublishable(std::string text, Callback<> onSuccess) {
  if (co_await Common::MayPublish(std::move(text))) onSuccess();
}

}  // namespace

void BaseGuildController::OnClickCharacter(CharacterModelPtr characterModel) {
  if (!characterModel) return;
  // Both ids at 0 mean there is no player behind the figure, hence no profile to open.
  const bool isReward = characterModel->CharacterDataId() == 0 && characterModel->UserId() == 0;
  if (isReward) return BaseController::OnClickCharacter(std::move(characterModel));
  OnTransitionSceneStart(std::string(NameOf(SceneType::ProfileTop)),
                         Profile::ProfileTopInitialData{.userId = characterModel->UserId()});
}

void BaseGuildController::FilterString(const std::string& str, Callback<> onSuccess) {
  StartTask(GoOnWhenPublishable(InputFilter::TextFilter(str, true), std::move(onSuccess)));
}

RoutineOf<bool> BaseGuildController::MayPublishGuildName(std::string guildName) {
  return Common::MayPublish(InputFilter::TextFilter(guildName, false), nameOfName());
}

RoutineOf<bool> BaseGuildController::MayPublishGuildComment(std::string comment, std::string field) {
  return Common::MayPublish(InputFilter::TextFilter(comment, true), field.empty() ? nameOfComment() : field);
}

}  // namespace Varek::Controller::Guild
