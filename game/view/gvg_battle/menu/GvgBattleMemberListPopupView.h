#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/control/ScrollView.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/language/FlagView.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/guild/GuildRankType.h"
#include "game/view/gvg_battle/menu/GvgBattleMemberRow.h"

namespace Varek::View::GvgBattle {

// A strength of a member, and by how much it is raised or lowered now.
class GvgBattleMemberListArticleValue : public Component {
 public:
  void SetValue(int baseValue, int changeLevel, int changeValue);

 private:
  class Change : public Component {
   public:
    WIRED(Image, changeMark);
    WIRED(Text, changeLevelText);
    WIRED(Text, changeValText);
  };

  WIRED(Text, baseValText);
  WIRED(Change, chagnePart);
  AUTHORED(std::string, changeMarkUp);
  AUTHORED(std::string, changeMarkDown);
};

class GvgBattleMemberListArticle : public GvgBattleMemberRow {
 public:
  void Init(const Model::GvgBattle::GvgBattleGuildModel& guildModel, const Member& memberModel,
            const SpecialEffects& characterAbilitySpecialEffectMstList);
  void SetHpGaugeSprite(const SpritePtr& sprite) { hpGauge->SetSprite(sprite); }

 private:
  WIRED(Text, roleText);
  WIRED(Image, hpGauge);
  WIRED(Text, hpText);
  WIRED(Image, spGauge);
  WIRED(Text, spText);
  WIRED_LIST(GvgBattleMemberListArticleValue, statusValue, 4);  // attack, defence, magic attack, magic defence
};

// "GuildMemberListPopup", and in a replay "ReplayDualGuildMemberListPopup": a guild that fights, with its members by
// rows.
class GvgBattleMemberListPopupView : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;
  void ShowList(int guildId);
  void ViewFrontList() { ViewRow(0); }
  void ViewBackList() { ViewRow(1); }
  void OnReplayTab(bool isOwn);

 private:
  using Guild = Model::GvgBattle::GvgBattleGuildModel;

  void OnCreate() override;
  void ViewRow(int row);
  void ShowHeader(const Guild& guild, int members);
  void ShowFlag(const Guild& guild);

  WIRED_OPTIONAL(ChoiceRow, guildTabs);  // the own guild and its opponent
  WIRED(GuildRankType, rankImageView);
  WIRED(Text, guildName);
  WIRED(Text, guildWinLose);
  WIRED(Text, guildMemberCount);
  WIRED(FlagView, guildFlagImage);
  WIRED(ChoiceRow, rowTabs);  // the front row, and the back row
  WIRED(ScrollView, ListFront);
  WIRED(ScrollView, ListBack);
  WIRED_TEMPLATE(GvgBattleMemberListArticle, prefab);
  WIRED(HidePagePopupButton, closeButton);
  AUTHORED(std::string, enemyHpGauge);
  GvgBattleMemberListPopupParam param;
  std::vector<Ref<GvgBattleMemberListArticle>> rows;
  PictureLoad flagLoad;
};

}  // namespace Varek::View::GvgBattle
