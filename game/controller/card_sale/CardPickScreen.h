#pragma once
#include "game/controller/card/CardListSettings.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/card/CardSaleEvents.h"
#include "game/model/card_sale/CardPickRules.h"
#include "game/model/user/UserModel.h"
#include "game/view/card_sale/CardSaleMainView.h"
#include "game/view/common/button/TransitionButtons.h"

namespace Varek::Controller::Common {

// What the sale and the three screens of the storage share: the player picks up to 20 cards of one tab and confirms,
// and a request takes them off the list. A screen adds its rule for a pick, its footer and its request.
class CardPickScreen : public BaseController,
                       public ICardSaleCategoryTabEventHandler,
                       public ICardPickConfirmEventHandler {
 public:
  bool IsAutoTransition() const override { return false; }
  void OnClickCategoryTab(CollectionObjectType tab, bool initial) override;
  void OnClickCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnClickConfirmOkButton() override;

 protected:
  using Slots = Model::CardSale::Slots;
  enum class Outcome { Done, Refused, Failed };  // of a failure the player has been told

  virtual CardPageType Page() const = 0;
  virtual int HeaderMaximum() const;
  // Tells the player why, when the card can't be picked.
  virtual bool AcceptPick(const CardModel& card) = 0;
  virtual void ShowFooter() = 0;
  virtual void OnPicksChanged() { ShowPicks(); }
  virtual RoutineOf<Outcome> Request(std::vector<int> ids) = 0;
  virtual std::string Message(Outcome outcome) const = 0;  // empty: none is shown
  virtual RoutineOf<bool> Load();
  virtual Routine Refresh();  // back from a card's details

  void OnStart() override { StartTask(Open()); }
  void OnEnable() override;

  void ShowPicks();
  void Tell(std::string message);
  bool Refuse(std::string reason);
  ApiErrors ShowErrorsAndRestart() { return ShowErrors({this, &CardPickScreen::Restart}); }
  void Restart();
  static Outcome OutcomeOf(const auto& answer) {
    return !answer ? Outcome::Failed : answer->success ? Outcome::Done : Outcome::Refused;
  }
  Slots SlotsAtHand() const;
  Slots SlotsInStorage() const;

  WIRED(CardSaleMainView, mainView);
  WIRED(CardSaleHeaderParts, headerParts);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(Text, titleText);

  CollectionObjectType objectType = CollectionObjectType::Weapon;
  CardModels picks;          // in the order of their choice
  Ptr<UserModel> userModel;  // none until it has been loaded

 private:
  Routine Open();
  Routine Send();
  RoutineOf<bool> LoadCards(bool isStored);
  CardModels& Listed() { return mainView->ListsStored() ? cardModelListByStorageData : cardModelList; }
  Ptr<CardModel> CardOn(const Ref<Component>& tile) const;
  std::vector<int> PickedIds() const;
  void FollowList();
  void ShowCount();

  WIRED_SELF(CardListSettings, listSettings);

  CardModels cardModelList, cardModelListByStorageData;
  bool sceneLoaded = false;
  TaskHandle request;
};

}  // namespace Varek::Controller::Common
