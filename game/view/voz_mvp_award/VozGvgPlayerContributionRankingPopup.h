#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/data/voz_player_contribution/VozGvgPlayerContribution.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/deck/job/JobParts.h"

namespace Varek::View::VozMvpAward {

// What a member has done. Their picture leads to their profile.
class VozGvgContributionPlayerInfoParts : public Component {
 public:
  void SetPlayerInfo(const VozGvgPlayerContribution& line);
  // Without a line the player learns why there is none.
  void SetOwnPlayerInfo(const std::string& categoryName, const VozGvgPlayerContribution* line);

 private:
  struct Member : Component {
    WIRED(JobParts, jobIcon);
    WIRED(Text, userName);
    WIRED(Text, categoryValue);
  };

  void SetCommonParams(const VozGvgPlayerContribution& line);
  void ShowMember(bool isThere);
  void ShowRank(int rank);

  WIRED(Member, memberParts);
  WIRED_LIST(Image, rankIconList, 5);  // from the first rank on
  WIRED(Text, noMemberText);
};

// The five best members of a category, and the player's own place.
class VozGvgPlayerContributionCategoryParts : public Component {
 public:
  void SetCategoryUi(const std::string& name, const std::vector<VozGvgPlayerContribution>& contributionInfoList);

 private:
  WIRED(Text, categoryName);
  WIRED_LIST(VozGvgContributionPlayerInfoParts, playerInfoPartsList, 5);
  WIRED_OPTIONAL(VozGvgContributionPlayerInfoParts, ownPlayerInfoParts);
};

class VozGvgPlayerContributionRankingPopup : public PopupView {
 public:
  static constexpr const char* PopupName = "MvpAwardVozGvgPlayerContributionRankingPopup";
  struct InitData {
    VozGvgPlayerContributionRes res;
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  struct CategoryList : ScrollView {
    struct Page : Component {
      WIRED_LIST(VozGvgPlayerContributionCategoryParts, categoryParts, 7);
    };
    WIRED_AS(Page, page, "content");
  };

  void SetPopupUi(const VozGvgPlayerContributionRes& res);

  WIRED(Text, titleText);
  WIRED(CategoryList, vozGvgPlayerContributionCategoryPartsList);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::VozMvpAward
