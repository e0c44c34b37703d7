#pragma once
#include "game/controller/card/CardGrowthScreen.h"
#include "game/view/evolution/EvolutionViews.h"

namespace Varek::Controller::Evolution {

// The screen on which a fully grown card becomes another one, whose details then open.
class EvolutionController : public CardGrowthScreen, public IEvolutionEventHandler {
 public:
  EvolutionController() : CardGrowthScreen(PageType::Evolution) {}

  void Initialize(const BaseInitialData& data) override { isSecondTry = data.As<SecondTry>() != nullptr; }
  void OnEvolutionExecute() override { Grow(); }
  void OnTransitionSceneBackStart() override;
  void OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data = {}, Callback<> callback = {},
                   const std::string& path = {}) override;

 private:
  struct SecondTry {};  // after a failed preview

  RoutineOf<bool> Preview() override;
  bool IsBase(const CardModel& card) const override { return card.EvolvedCardMstId() != 0; }
  void TryAgain();
  void ChooseAnotherBase();
  void ShowGrowing(bool isGrowing) override;
  RoutineOf<Outcome> Send() override;
  Routine Present() override;
  void OnPresented() override;

  WIRED(View::Common::TransitionSceneBackButton, backButton);
  WIRED(Text, titleText);
  WIRED(EvolutionParts, evolutionParts);
  WIRED(Image, effectMaskImage);
  WIRED(EvolutionEffectView, pageFrontFadeParts);

  bool isSecondTry = false;
  Ptr<CardModel> newCardModel;  // as the preview has it, and later as it is
};

}  // namespace Varek::Controller::Evolution
