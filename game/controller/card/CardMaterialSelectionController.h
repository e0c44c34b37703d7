/*
 * Declares the screen controller that gathers the materials for a growth step and holds the state
 * of that gathering. OnStart launches Open as a coroutine, so the object exists and can be called
 * while loading is still under way. Taps on cards, items and buttons come in through the handler
 * interfaces. The MaterialChoice held here is what the public accessors read, and they may be used
 * only once it has been set.
 */
#pragma once
#include "game/controller/card/CardListControllerExtension.h"
#include "game/controller/card/CardListSettings.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/card/CardMaterialSelectionInitialData.h"
#include "game/view/card/material/MaterialViewList.h"
#include "game/view/card_merge/MaterialSelectionFooterParts.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::Controller::Card {

// Where the player picks the cards and items that a merge or a limit break is to consume. Nothing is sent: the choice
// goes to the screen of that growth.
class CardMaterialSelectionController : public BaseController,
                                        public IMaterialItemEventHandler,
                                        public IMaterialItemSelectEventHandler,
                                        public ICardMaterialSelectionEventHandler,
                                        public ICardMergeSelectCompleteEventHandler {
 public:
  using InitialData = CardMaterialSelectionInitialData;
  using PageType = InitialData::PageType;

  bool IsAutoTransition() const override { return false; }
  void Initialize(const BaseInitialData& data) override;
  void OnTransitionSceneBackStart() override;

  void OnClickCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnClickMaterialItem(Ptr<MaterialModel> model) override;
  void OnClickMaterialItemSelectButton(Ptr<MaterialModel> materialModel, int selectedItemCount,
                                       Ref<PopupView> view) override;
  void OnClickMaterialItemSelectCancelButton(Ptr<MaterialModel> materialModel,
                                             Ref<PopupView> confirmPopupView) override;
  void OnReset() override;
  void OnRecommend() override;
  void OnComplete() override;

  // Dereferences the pointer without a check, so a caller must wait until loading has set the
  // choice.
  const MaterialChoice& Choice() const { return *choice; }
  CardPageType GetCardPageType() const;
  // Owning exactly the required sum is enough: 500 gold against a price of 500 gives true. It
  // reads the choice, so the precondition of Choice() holds here as well.
  bool IsSufficientMoney() const { return gold >= choice->GetRequiredMoney(); }

 protected:
  void OnStart() override { StartTask(Open()); }
  void OnEnable() override;

 private:
  Routine Open();
  Routine Load();
  void OnBaseMissing();
  void Offer(const CardModels& cards);
  void SetUpParts();
  void OnSettingsChanged(CardListSettings::Change change);
  void UpdateMaterialModelList();
  void UpdateStatusView();
  void Choose(const Ptr<MaterialModel>& material);
  // Takes the model by value, because a coroutine can outlive the statement that started it and a
  // reference parameter could dangle after a suspension. Choose is an ordinary function and can
  // take a reference.
  Routine OpenCountPopup(Ptr<MaterialModel> material);
  std::string Refusal() const;
  std::string Warning() const;
  void HandOver();
  void Tell(const std::string& text, Callback<> okAct = {});
  // The action has no default here, unlike in Tell: a notice can do without a consequence, a
  // question can't.
  void Ask(const std::string& text, Callback<> okAct);

  WIRED(TransitionSceneBackButton, backButton);
  WIRED(BaseMaterialSelectionHeaderParts, headerParts);
  WIRED(MaterialViewList, materialViewList);
  WIRED(Text, noDataText);
  WIRED(MaterialSelectionFooterParts, materialSelectionFooterParts);
  WIRED_SELF(CardListControllerExtension, cardListControllerExtension);
  WIRED_SELF(CardListSettings, listSettings);

  InitialData initialData;
  Ptr<MaterialChoice> choice;  // none until everything is loaded
  MaterialModels currentMaterialModelList, refinedMaterialModelList;
  GrowthCaps caps;  // that the choice reaches
  // Until it is set, every price above 0 counts as too high.
  int gold = 0;
  bool isUpdateCardOnEnable = false;
};

}  // namespace Varek::Controller::Card
