#include "game/view/guild_ranking/GuildRankSortingPopup.h"

#include "game/config/ConfigModels.h"
#include "game/model/guild/GuildModel.h"
#include "game/view/gvg_result/GvgRewardButtons.h"

namespace Varek::View::GuildRanking {

void GuildRankSortingPopup::OnCreate() { guildRankButtonList->onTap.Add({this, &GuildRankSortingPopup::Choose}); }

// Ranks beyond the buttons can't be chosen, nor buttons beyond the ranks.
bool GuildRankSortingPopup::SetData(const BaseInitialData& data) {
  const auto* given = data.As<GuildRankSortingInitialData>();
  if (!given) return false;
  const auto names = GuildModel::GuildConfigModel().GuildRankList();
  const auto& buttons = guildRankButtonList->buttons;
  std::vector<int> ranks;
  for (size_t i = 0; i < buttons.size(); i++) {
    const int rank = static_cast<int>(names.size()) - 1 - static_cast<int>(i);
    ranks.push_back(rank);
    buttons[i]->GetObject().SetActive(rank >= 0);
    if (rank >= 0) buttons[i]->labelText->SetText(names[rank]);
  }
  guildRankButtonList->SetValues(ranks);
  Choose(given->rank);
  return true;
}

void GuildRankSortingPopup::Choose(int rank) {
  guildRankButtonList->ShowOnly(rank);
  OnChosen(rank);
}

class GuildRankRewardSortingPopupParts : public GuildRankSortingPopup {
  void OnChosen(int rank) override { gvgRewardRankOKButton->SetGuildRankType(rank); }

  WIRED(GvgRewardRankOKButton, gvgRewardRankOKButton);
};
PREFAB("Popup/GvgRewardList/GuildRankRewardSortingPopupParts", GuildRankRewardSortingPopupParts);

}  // namespace Varek::View::GuildRanking
