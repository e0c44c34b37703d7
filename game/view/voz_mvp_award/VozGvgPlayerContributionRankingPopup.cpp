/*
 * Fills a popup with one ranking for each kind of contribution. SetData takes the response out of
 * the popup's data, SetPopupUi gives every category part its title and list, and each category
 * passes single lines on to its member rows. A row shows either a member or the text that stands
 * in for one.
 */
#include "game/view/voz_mvp_award/VozGvgPlayerContributionRankingPopup.h"

#include <algorithm>

#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/user/UserModel.h"
#include "game/util/PlayerText.h"

namespace Varek::View::VozMvpAward {

PREFAB("Popup/VozMvpAward/MvpAwardVozGvgPlayerContributionRankingPopup", VozGvgPlayerContributionRankingPopup);

using Lines = std::vector<VozGvgPlayerContribution>;

// --- A member

void VozGvgContributionPlayerInfoParts::SetPlayerInfo(const VozGvgPlayerContribution& line) {
  GetObject().SetActive(true);
  // A user id below 1 marks a place that nobody holds, so the row shows its text in place of a
  // member.
  if (line.userId < 1) return ShowMember(false);
  ShowRank(line.rank);
  SetCommonParams(line);
}

void VozGvgContributionPlayerInfoParts::SetOwnPlayerInfo(const std::string& categoryName,
                                                         const VozGvgPlayerContribution* line) {
  if (line) {
    ShowRank(line->rank);
    return SetCommonParams(*line);
  }
  noMemberText->SetText(Format(LocalizationManager::LocalizeScript("{0}が0の為集計対象外です"), categoryName));
  ShowMember(false);
}

void VozGvgContributionPlayerInfoParts::SetCommonParams(const VozGvgPlayerContribution& line) {
  ShowMember(true);
  memberParts->jobIcon->Initialize(CharacterModelFactory::CreateByData(line.userId, line.characterMstId, 0), false);
  memberParts->userName->SetText(WithoutEffect(line.name));
  memberParts->categoryValue->SetText(ToStringExtand::ToStringWithComma(line.value));
}

void VozGvgContributionPlayerInfoParts::ShowMember(bool isThere) {
  memberParts->GetObject().SetActive(isThere);
  noMemberText->GetObject().SetActive(!isThere);
}

void VozGvgContributionPlayerInfoParts::ShowRank(int rank) {
  // Rank 1 lights the icon at index 0 and rank 5 the one at index 4. Any other rank leaves all
  // five dark.
  for (size_t i = 0; i < rankIconList.size(); i++)
    rankIconList[i]->GetObject().SetActive(static_cast<int>(i) + 1 == rank);
}

// --- A category

void VozGvgPlayerContributionCategoryParts::SetCategoryUi(const std::string& name, const Lines& contributionInfoList) {
  categoryName->SetText(name);
  // The given list is const, so a copy is sorted. The sort is stable: members of equal rank keep
  // the order in which they came.
  Lines best = contributionInfoList;
  std::ranges::stable_sort(best, {}, &VozGvgPlayerContribution::rank);
  // With three lines only the first three rows are filled and switched on; the others are left
  // untouched.
  for (size_t i = 0; i < std::min(best.size(), playerInfoPartsList.size()); i++)
    playerInfoPartsList[i]->SetPlayerInfo(best[i]);
  if (!ownPlayerInfoParts) return;
  const auto user = UserModelRepository::GetOwn();
  // Searches the whole list and not just the best five, so a player in 12th place still finds
  // their line. With no own user the search is for 0, and the check below then discards whatever
  // it finds.
  const auto own = std::ranges::find(contributionInfoList, user ? user->userId : 0, &VozGvgPlayerContribution::userId);
  ownPlayerInfoParts->SetOwnPlayerInfo(name, user && own != contributionInfoList.end() ? &*own : nullptr);
}

// --- The popup

bool VozGvgPlayerContributionRankingPopup::SetData(const BaseInitialData& data) {
  const auto* ranking = data.As<InitData>();
  // Data of another type leaves the popup unfilled, and the result is false.
  if (ranking) SetPopupUi(ranking->res);
  return ranking;
}

void VozGvgPlayerContributionRankingPopup::SetPopupUi(const VozGvgPlayerContributionRes& res) {
  using Res = VozGvgPlayerContributionRes;
  // Title and list stand together, in the order of the parts on the page. A category added here
  // also needs a part there, as the loop ends at the smaller count.
  static constexpr struct {
    TextKey title;
    Lines Res::* lines;
  } categories[] = {{{20135}, &Res::guildPoint},  {{52425}, &Res::hpRecover},    {{50380}, &Res::buffAttack},
                    {{50381}, &Res::buffDefence}, {{50384}, &Res::debuffAttack}, {{50382}, &Res::debuffDefence},
                    {{50383}, &Res::combo}};
  const auto& parts = vozGvgPlayerContributionCategoryPartsList->page->categoryParts;
  for (size_t i = 0; i < std::min(parts.size(), std::size(categories)); i++)
    parts[i]->SetCategoryUi(categories[i].title(), res.*categories[i].lines);
}

}  // namespace Varek::View::VozMvpAward
