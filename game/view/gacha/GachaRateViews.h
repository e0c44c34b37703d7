#pragma once
#include "engine/ui/control/ListView.h"
#include "game/event_handler/gacha/IGachaEventHandler.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/PopupView.h"
#include "game/view/gacha/GachaPopupData.h"
#include "game/view/gacha/GachaTransitionButtons.h"
#include "game/view/gacha/recycle/RecycleGachaViews.h"

// What can come out of a gacha: the rates of the rarities, and below them those of the cards.
namespace Varek::View::Gacha {

std::string RarityWord(int rarity);  // SS has a name of its own here

class GachaRateButton : public GachaClickButton<&IGachaEventHandler::OnGachaRateButtonClick> {};
class GachaBonusDetailButton : public ClickButton<&IGachaEventHandler::OnGachaBonusDetailButtonClick> {};

class GachaRateDetailPopupView;

// Works once: the screen closes the popup a moment later.
class GachaRatePopupCancelButton : public BaseButton<IGachaEventHandler> {
 public:
  Ref<GachaRateDetailPopupView> popupView;

 protected:
  void Execute(IGachaEventHandler& controller) override;
};

class GachaRateHeaderView : public Component {
 public:
  WIRED(Text, headerText);
};

class GachaRateProbabilityElementView : public Component {
 public:
  void SetUI(const GachaRarityRateDataRecord& rate);

 private:
  WIRED(Text, rarityText);
  WIRED(Text, rateText);
  WIRED(Text, numText);
};

class GachaRateNoticeMessageView : public Component {
 public:
  WIRED(Text, noticeText);
};

// Shows the job that the card of a row brings, when it is touched or held.
class GachaRateJobDetailButton : public Common::PressButton {
 public:
  Ptr<Model::Character::CharacterModel> characterModel;

 protected:
  void Click() override { Press(); }
  void Press() override;
};

class GachaRateCardView : public Component {
 public:
  void SetUI(const GachaObjectRateListDataRecord& record, const Model::Gacha::GachaMstContainer& masters,
             bool isLimitBreakGacha);

 private:
  void SetJobUI(int characterMstId, const Model::Gacha::GachaMstContainer& masters);

  WIRED(Image, attributeIconImage);
  WIRED(Image, cardDetailIconImage);
  WIRED(Text, cardNameText);
  WIRED(Text, limitedRateText);
  WIRED(Image, limitedRateIconImage);
  WIRED(GachaRateJobDetailButton, jobButton);
  WIRED(Image, jobIconImage);
  PictureLoad jobLoad;
};

// "GachaRateDetailPopup". All its tables stand in one list, so that it opens at once however many cards there are.
class GachaRateDetailPopupView : public PopupView, public IListSource {
 public:
  using InitialData = GachaRateDetailPopupData;

  static constexpr size_t minimumRecordsForSeparator = 3;

  bool SetData(const BaseInitialData& data) override;
  void DoShow(SceneObject& container, Callback<> action, float delay) override;

 protected:
  void OnEnable() override;

 private:
  enum class Line { Header, Rarity, Separator, Notice, CardHeader, Card, Gap };
  struct Row {
    Line line;
    std::string text;
    const GachaRarityRateDataRecord* rarity{};
    const GachaObjectRateListDataRecord* card{};
  };

  void ShowTitle();
  void ShowChoice();
  bool MustShowCardScrollView() const;
  std::string GetSwitchText() const;  // what is chosen for a limit-break gacha
  std::string Notices() const;
  void AddTable(const GachaRateDetailDataRecord& table);
  void AddCards(int rarity, const GachaObjectRarityRateDataRecord& cards, CardType type, const char* kind);

  int CellCount(ListView&) override { return static_cast<int>(rows.size()); }
  float CellSize(ListView& list, int index) override;
  Ref<SceneObject> CellAt(ListView& list, int index) override;

  WIRED(Text, gachaRateTitleText);
  WIRED(Text, gachaRateDateText);
  WIRED(RecycleGachaSelectView, recycleGachaSelectView);
  WIRED(Text, noSelectText);  // what has to be chosen before cards can be listed
  WIRED(ListView, scrollView);
  WIRED_TEMPLATE(GachaRateHeaderView, headerView);
  WIRED_TEMPLATE(GachaRateProbabilityElementView, rarityView);
  WIRED_TEMPLATE(SceneObject, separatorView);
  WIRED_TEMPLATE(GachaRateNoticeMessageView, noticeView);
  WIRED_TEMPLATE(GachaRateHeaderView, cardHeaderView);
  WIRED_TEMPLATE(GachaRateCardView, cardView);
  WIRED(GachaRatePopupCancelButton, closeButton);
  InitialData initData;
  std::vector<Row> rows;
  bool firstTimeEnabled = true;  // later it has been covered, and lets the page behind it go on
};

// "GachaAnniversaryRateDetailPopup": pictures in place of the rates.
class GachaAnniversaryRateDetailPopupView : public PopupView {
 public:
  using InitialData = GachaAnniversaryRateDetailPopupData;

  bool SetData(const BaseInitialData& data) override;
  void DoShow(SceneObject& container, Callback<> action, float delay) override;

 protected:
  void OnEnable() override;

 private:
  WIRED(ScrollView, scrollView);
  WIRED_TEMPLATE(Image, imagePrefab);
  WIRED(HidePagePopupButton, closeButton);
  InitialData initData;
  bool firstTimeEnabled = true;
};

}  // namespace Varek::View::Gacha
