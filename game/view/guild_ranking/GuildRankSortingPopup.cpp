/*
 * Fills the popups that narrow a ranking of guilds by rank or by period. SetData refuses data of
 * another type and otherwise preselects the value it is given, by the same method that a tap
 * calls. A tap marks one button and stores the value, or hands it on. In the two popups of the
 * guilds' ranking, the OK button finds its popup among its parents and passes the value to the
 * screen along with the popup.
 */
#include "game/view/guild_ranking/GuildRankSortingPopup.h"

#include "game/config/ConfigModels.h"
#include "game/event_handler/guild/GuildListEvents.h"
#include "game/model/guild/GuildModel.h"
#include "game/view/gvg_result/GvgRewardButtons.h"

namespace Varek::View::GuildRanking {

using EventHandler::Guild::IGuildRankingEventHandler;

void GuildRankSortingPopup::OnCreate() { guildRankButtonList->onTap.Add({this, &GuildRankSortingPopup::Choose}); }

// Ranks beyond the buttons can't be chosen, nor buttons beyond the ranks.
bool GuildRankSortingPopup::SetData(const BaseInitialData& data) {
  const auto* given = data.As<GuildRankSortingInitialData>();
  if (!given) return false;
  const auto names = GuildModel::GuildConfigModel().GuildRankList();
  const auto& buttons = guildRankButtonList->buttons;
  std::vector<int> ranks;
  for (size_t i = 0; i < buttons.size(); i++) {
    // The last name is the highest rank and goes to the first button. With 5 names, button 0 gets
    // rank 4 and button 4 gets rank 0; a sixth button gets -1 and is hidden.
    const int rank = static_cast<int>(names.size()) - 1 - static_cast<int>(i);
    ranks.push_back(rank);
    buttons[i]->GetObject().SetActive(rank >= 0);
    if (rank >= 0) buttons[i]->labelText->SetText(names[rank]);
  }
  guildRankButtonList->SetValues(ranks);
  // Takes the way of a tap, so OnChosen has run once before the player touches anything, and OK
  // has a rank to pass on.
  Choose(given->rank);
  return true;
}

void GuildRankSortingPopup::Choose(int rank) {
  guildRankButtonList->ShowOnly(rank);
  OnChosen(rank);
}

class GuildRankRewardSortingPopupParts : public GuildRankSortingPopup {
  // No rank is kept here: the OK button itself holds the latest one.
  void OnChosen(int rank) override { gvgRewardRankOKButton->SetGuildRankType(rank); }

  WIRED(GvgRewardRankOKButton, gvgRewardRankOKButton);
};
PREFAB("Popup/GvgRewardList/GuildRankRewardSortingPopupParts", GuildRankRewardSortingPopupParts);

// --- Those of the guilds' ranking

class GuildRankSortingPopupParts : public GuildRankSortingPopup {
 public:
  int Rank() const { return rank; }

 private:
  class GuildRankingSortingByRankButton : public BaseButton<IGuildRankingEventHandler> {
    void Execute(IGuildRankingEventHandler& controller) override {
      const auto popup = GetComponentInParent<GuildRankSortingPopupParts>();
      controller.OnClickRankingSortingByRankButton(popup->Rank(), popup);
    }
  };

  void OnChosen(int chosen) override { rank = chosen; }

  WIRED(GuildRankingSortingByRankButton, okButton);
  int rank{};
};
PREFAB("Prefab/Varek/CommonPopup/GuildRankSortingPopupParts", GuildRankSortingPopupParts);

class GuildPeriodSortingPopupParts : public PopupView {
 public:
  using Period = GuildRankingModel::PeriodType;

  bool SetData(const BaseInitialData& data) override {
    const auto* given = data.As<GuildPeriodSortingInitialData>();
    if (given) OnSetGuildPeriodViewType(given->periodType);
    return given;
  }
  Period PeriodType() const { return periodType; }

 private:
  class GuildRankingSortingByPeriodButton : public BaseButton<IGuildRankingEventHandler> {
    void Execute(IGuildRankingEventHandler& controller) override {
      const auto popup = GetComponentInParent<GuildPeriodSortingPopupParts>();
      controller.OnClickRankingSortingByPeriodButton(popup->PeriodType(), popup);
    }
  };

  void OnCreate() override {
    guildPeriodButtonList->onTap.Add({this, &GuildPeriodSortingPopupParts::OnSetGuildPeriodViewType});
    // The index in this array is the button's value, and a tap casts that value to Period. The
    // order therefore has to follow the enum: day at 0, week at 1, month at 2.
    const std::string names[] = {GuildDefine::dayRankingText(), GuildDefine::weekRankingText(),
                                 GuildDefine::monthRankingText()};
    for (int period = 0; const auto& name : names) guildPeriodButtonList->ButtonOf(period++)->labelText->SetText(name);
  }
  void OnSetGuildPeriodViewType(int period) {
    periodType = static_cast<Period>(period);
    guildPeriodButtonList->ShowOnly(period);
  }

  WIRED(ChoiceRow, guildPeriodButtonList);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(GuildRankingSortingByPeriodButton, okButton);
  Period periodType{};
};
PREFAB("Prefab/Varek/CommonPopup/GuildPeriodSortingPopupParts", GuildPeriodSortingPopupParts);

}  // namespace Varek::View::GuildRanking
