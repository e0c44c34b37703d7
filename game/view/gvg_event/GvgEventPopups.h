#pragma once
#include "game/view/common/popup/PicturePagesPopup.h"
#include "game/view/gvg_event/top/GvgEventTopParts.h"

// The popups that the league's top opens.
namespace Varek::View::GvgEvent {

// Asks whether the guild is to enter or to withdraw, and says what an entry means for the tournament.
class GvgEventEntryQuestionPopupParts : public PopupView {
 public:
  struct InitData {
    std::string description;
    Callback<> okAct, cancelAct;
    bool isDisplayNotice{};  // the guild is about to enter
    std::optional<GvgEventTopModel::GvgTournament> gvgTournamentInfo;
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  void ShowTournament(const GvgEventTopModel::GvgTournament& tournament, bool isDisplayNotice);

  WIRED(Text, descriptionText);
  WIRED(Text, gvgEventEntryQuestionPopupNoticeText);
  WIRED(Text, gvgTournamentTargetNotice);
  WIRED(Text, gvgTournamentTargetDiffNoticeTitleText);
  WIRED(Text, gvgTournamentTargetDiffNoticeTimeText);
  WIRED(Text, gvgTournamentTargetDiffNoticeExplainText);
  WIRED(HidePagePopupButton, cancelBtn);
  WIRED(HidePagePopupButton, okBtn);
};

// One side of the final.
class GvgEventVersusItemView : public Component {
 public:
  void SetUI(int guildDataId, const std::string& guildName, int ranking, const std::string& guildMasterName,
             bool isOwn);

 private:
  WIRED(SceneObject, guildSelectedFrameParts);
  WIRED(Text, guildNameText);
  WIRED(Text, guildRankText);
  WIRED(Text, guildMasterNameText);
  WIRED(GvgEventGuildDetailButton, gvgEventGuildDetailButton);
};

// Who meets in the guild's final; the own guild is always on the left.
class GvgEventVersusItemPopupView : public PopupView {
 public:
  struct InitialData {
    GvgEventTopModel::Schedule gvgEventSelectionScheduleModel;
    int ownGuildDataId{};
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED_TEMPLATE(GvgEventVersusItemView, gvgEventVersusItemViewPrefab);
  WIRED(SceneObject, leftGvgEventVersusItemViewParent);
  WIRED(SceneObject, rightGvgEventVersusItemViewParent);
  WIRED(HidePagePopupButton, closeButton);
  Ref<GvgEventVersusItemView> leftGvgEventVersusItemView, rightGvgEventVersusItemView;
};

// --- Explanations. Scene data has the Japanese pictures.

class HowToPlayGvgEventPopUpParts : public PicturePagesPopup {
 public:
  struct InitialData {
    std::vector<SpritePtr> howToPlaySprites;  // may lack some
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  const WiredList<Image>& Pictures() const override { return howToPlayTranslateImages; }

  WIRED_LIST(Image, howToPlayTranslateImages, 4);
};

class HowToGuildPointPopupParts : public PopupView {
 public:
  struct InitialData {
    SpritePtr howToGuildPointSprites;  // none: the picture of the scene
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Image, howToGuildPointTranslateImage);
  WIRED(HidePagePopupButton, closeButton);
};

class GvgEventRulePopUpParts : public PopupView {
 public:
  struct InitialData {};

 protected:
  void OnCreate() override;

 private:
  WIRED(ScrollView, rules);
  WIRED(Text, rulesText);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::GvgEvent
