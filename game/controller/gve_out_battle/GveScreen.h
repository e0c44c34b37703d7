#pragma once
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/profile/ProfileTopInitialData.h"
#include "game/model/character/CharacterModel.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/view/character/CharacterView.h"

namespace Varek::Controller::GveOutBattle {

// What the screens of the raids have in common, whichever is their base: the background, and that they move in when
// they are ready. A player's job leads to their profile.
//
//   class GveRankingController : public GveScreen<> { … };
//   const auto answer = co_await GveOutBattleApi::GetRankingTop({1, 0}, {}, this->LeadAfterError(SceneType::GveTop));
template <class Base = BaseController>
class GveScreen : public Base, public EventHandler::Character::ICharacterPartsClickEventHandler {
 public:
  using CharacterModelPtr = BaseController::CharacterModelPtr;

  bool IsAutoTransition() const override { return false; }
  void OnClickCharacter(CharacterModelPtr characterModel) override { OnPressCharacter(std::move(characterModel)); }
  void OnPressCharacter(CharacterModelPtr characterModel) override {
    if (!characterModel) return;
    const bool isReward = characterModel->CharacterDataId() == 0 && characterModel->UserId() == 0;
    if (isReward) return this->BaseController::OnClickCharacter(std::move(characterModel));
    this->OnTransitionSceneStart("ProfileTop", Profile::ProfileTopInitialData{.userId = characterModel->UserId()});
  }

 protected:
  void OnCreate() override {
    this->SetViewBackType(BaseController::BackType::GveOutBattle);
    Base::OnCreate();
  }

  // The player reads why a call has failed, and then is led on. No mask stays.
  ApiErrors LeadAfterError(std::function<void()> lead) {
    return Guarded(this, [this, lead = std::move(lead)](const std::vector<BriscResError>& errors) {
      for (const auto mask : {MaskType::Transition, MaskType::Scene}) IEventMask::Instance()->Hide(mask);
      this->OnShowErrorPopup(errors, Guarded(this, lead));
    });
  }
  ApiErrors LeadAfterError(SceneType scene) {
    return LeadAfterError([this, scene] { this->OnTransitionSceneStart(scene); });
  }
};

}  // namespace Varek::Controller::GveOutBattle
