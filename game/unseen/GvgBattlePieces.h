// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/control/Button.h"
#include "engine/ui/control/ScrollView.h"
#include "game/net/gvg_battle/GvgBattleCalls.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/PopupView.h"
#include "game/view/gvg_battle/GvgBattleButtons.h"

// For the menu and the popups of a guild battle.
namespace Varek::View::GvgBattle {

using Net::Http::GvgBattle::GvgBattleGetBattleHistoryRes;

class GvgBattleMenuPopupView : public PopupView {
 public:
  void Setup(bool isEnableNotify) { notifyToGuildMemberButton->GetObject().SetActive(isEnableNotify); }

 private:
  WIRED(Button, notifyToGuildMemberButton);
};

// What guilds of one rank get for a victory and for a defeat.
class GvgBattleRewardRankListPartsView : public Component {
 public:
  // The picture is one of the folder "Image/Varek/Gvg/".
  void SetWinReward(const std::string& image, const std::string& text) {
    SetReward(*winRewardItemImage, *winRewardValueText, image, text);
  }
  void SetLoseReward(const std::string& image, const std::string& text) {
    SetReward(*loseRewardItemImage, *loseRewardValueText, image, text);
  }
  void SetCurrentRankingBadge(bool isCurrentRank) { currentRankBadgeImage->GetObject().SetActive(isCurrentRank); }

 private:
  static void SetReward(Image& picture, Text& label, const std::string& image, const std::string& text);

  WIRED(Image, winRewardItemImage);
  WIRED(Text, winRewardValueText);
  WIRED(Image, loseRewardItemImage);
  WIRED(Text, loseRewardValueText);
  WIRED(Image, currentRankBadgeImage);
};

class GvgBattleLogDataWindow : public Component {
 public:
  void Init(const Data::GvgBattle::GvgBattleHistoryRecord& record);

 private:
  WIRED(Image, backgroundImage);
  WIRED(Image, borderImage);
  WIRED(Image, playerNamaBaseImage);
  WIRED(Text, playerNameText);
  WIRED(Text, timerText);
  WIRED(Text, LogText);
  // What the own guild's deeds have in place of the others' looks.
  AUTHORED(std::string, borderImageEnemy);
  AUTHORED(std::string, baseImageEnemy);
  AUTHORED(Color, enemyColor, 1.0f, 236 / 255.0f, 234 / 255.0f, 1.0f);
};

// "GvgBattleLogPopup": a whole log that somebody has already, cut into pages of ten.
class GvgBattleLogPopupView : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;  // a GvgBattleGetBattleHistoryRes
  void NextPageLoad();
  void PrevPageLoad();
  void FirstPageLoad();
  void LastPageLoad();

 private:
  static constexpr int pageMaxDataCount = 10;

  void OnCreate() override;
  void ShowPage(int page);

  WIRED(Text, titleText);
  WIRED(ScrollView, content);
  WIRED_TEMPLATE(GvgBattleLogDataWindow, logDataWindow);
  WIRED(Button, firstButton);
  WIRED(Button, prevButton);
  WIRED(Text, pagerCountText);
  WIRED(Button, nextButton);
  WIRED(Button, lastButton);
  WIRED(HidePagePopupButton, closeButton);
  std::vector<Ref<GvgBattleLogDataWindow>> rows;
  GvgBattleGetBattleHistoryRes battleHistoryRes;
  int nowPageCount{}, pageMaxCount{};
};

// What an art does, for as long as the finger that asked for it stays down.
class GvgBattleUltimateSkillDetailView : public Component {
 public:
  void Init(int ultimateSkillMstId);

 private:
  class Sheet : public Component {
   public:
    WIRED(Text, skillNameText);
    WIRED(Text, skillDescriptionText);
  };

  WIRED(Image, background);
  WIRED(Sheet, detailView);
  WIRED_SELF(CanvasGroup, canvasGroup);
  AUTHORED(float, appearSpeed, 0.2f);
  bool isCreate{};

  void OnUpdate() override;
};

class GvgPartySequenceChangeButton : public BaseButton<IGvgBattleStateEventHandler> {
 public:
  int userId{};

 private:
  void Execute(IGvgBattleStateEventHandler& state) override { state.OnPartySequenceChange(userId); }
};

}  // namespace Varek::View::GvgBattle
