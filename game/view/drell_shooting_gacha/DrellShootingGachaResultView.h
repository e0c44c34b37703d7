#pragma once
#include "game/event_handler/drell_shooting_gacha/IDrellShootingGachaResultEventHandler.h"
#include "game/net/drell_shooting_gacha/DrellShootingGachaApi.h"
#include "game/view/common/prize/PrizePagesView.h"

// The box with what was won in the back alley: a tab and a page for each kind of prize.
namespace Varek::View::DrellShootingGacha {

using Data::DrellShootingGacha::DrellShootingGachaExecGainObjectTypeDataRecord;

class DrellShootingGachaResultAllReceiveButton
    : public ClickButton<&IDrellShootingGachaResultEventHandler::OnAllReceiveButtonClick> {};
class DrellShootingGachaResultSpecialButton
    : public ClickButton<&IDrellShootingGachaResultEventHandler::OnSpecialButtonClick> {};

class DrellShootingGachaResultTabButton : public BaseButton<IDrellShootingGachaResultEventHandler> {
 public:
  void Init(const DrellShootingGachaExecGainObjectTypeDataRecord& record);
  int ResultTabId() const { return resultTabId; }
  void SetResultTabView(bool enable) { tabOn->GetObject().SetActive(enable); }
  void SetNoticeBadge(bool enable) { noticeBadgeImage->GetObject().SetActive(enable); }

 private:
  void Execute(IDrellShootingGachaResultEventHandler& controller) override { controller.OnTabClick(resultTabId); }

  WIRED(Image, tabOn);
  WIRED(Text, tabText);
  WIRED(Image, noticeBadgeImage);
  int resultTabId{};
};

class DrellShootingGachaResultExchangeButton : public BaseButton<IDrellShootingGachaResultEventHandler> {
 public:
  int typeId{};

 private:
  void Execute(IDrellShootingGachaResultEventHandler& controller) override { controller.OnExchangeButtonClick(typeId); }
};

// The prizes of one kind. Only what can be converted has a button for that, which rests without prizes.
class DrellShootingGachaResultContentView : public Component {
 public:
  void Init(const DrellShootingGachaExecGainObjectTypeDataRecord& record);
  int TypeId() const { return exchangeParts->exchangeButton->typeId; }
  bool IsChangeable() const { return exchangeParts->GetObject().IsActiveSelf(); }
  void ResetAfterEchange();  // they have been converted

 private:
  class ExchangeParts : public Component {
   public:
    WIRED(Text, exchangeText);
    WIRED(DrellShootingGachaResultExchangeButton, exchangeButton);
  };
  WIRED(ExchangeParts, exchangeParts);

 public:
  WIRED(PrizePagesView, pages);
};

class DrellShootingGachaResultView : public Component {
 public:
  void Init(const GetDrellShootingGachaExecRes& res);
  void OnTabClick(int tabId);  // an unknown one is the first
  PrizePagesView& CurrentPages() const { return *currentContentView->pages; }
  void ResetAfterEchange(int tabId);

 private:
  WIRED(Text, titleText);
  WIRED(Text, headerDescriptionText);
  WIRED(SceneObject, tabManagerView);
  WIRED_TEMPLATE(DrellShootingGachaResultTabButton, tabButton);
  WIRED(SceneObject, isChangeableBackgroundImage);  // behind the prizes of a kind that can be converted
  WIRED(SceneObject, isNotChangeableBackgroundImage);
  WIRED(SceneObject, scrollViewParent);
  WIRED_TEMPLATE(DrellShootingGachaResultContentView, contentView);
  WIRED(DrellShootingGachaResultAllReceiveButton, allReceiveButton);
  WIRED(DrellShootingGachaResultSpecialButton, specialButton);

  std::vector<Ref<DrellShootingGachaResultTabButton>> resultTabViews;
  std::vector<Ref<DrellShootingGachaResultContentView>> contentViews;
  Ref<DrellShootingGachaResultContentView> currentContentView;
};

}  // namespace Varek::View::DrellShootingGacha
