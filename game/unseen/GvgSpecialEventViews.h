// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/control/ScrollView.h"
#include "game/net/gvg_special_event/GvgSpecialEventApi.h"
#include "game/unseen/IGvgSpecialEventTopEventHandler.h"
#include "game/view/gvg_event/reward/GvgEventRewardPopups.h"
#include "game/view/web_view/WebViewButtons.h"

namespace Varek::Config {
class GuildConfigModel;
}

// An event of guild battles over five days, with a stamp for each.
namespace Varek::View::GvgSpecialEvent {

using Net::Http::GvgSpecialEvent::GetTopRes;

class GvgSpecialEventRewardButton
    : public ClickButton<&EventHandler::GvgSpecialEvent::IGvgSpecialEventTopEventHandler::OnClickRewardButton> {};

class GvgSpecialEventTopView : public Component {
 public:
  // Also tints the background, when the screen stands in front of the event's own.
  void Initialize(const GetTopRes& res);

 private:
  static void SetBackground(int winNum);

  WIRED(Text, periodText);
  WIRED_LIST(Image, stampObjects, 5);
  AUTHORED(std::vector<std::string>, stampImages);  // by the result of a day
  WIRED(SceneObject, completeBackground);           // every day was won
  WIRED(ShowWebViewPopupButton, showWebViewPopupButton);
  WIRED(GvgSpecialEventRewardButton, rewardButton);
};

// What a number of wins brings.
class GvgSpecialEventPointReward : public Component {
 public:
  void SetListView(const std::vector<GetTopRes::RewardList>& group, int guildWinNum);

 private:
  WIRED(SceneObject, completeImage);
  WIRED(Text, winPointTextValue);
  WIRED(GvgEvent::GvgEventRewardIcons, objectPartViews);
};

class GvgSpecialEventRewardView : public Component {
 public:
  // Only the rewards of that guild rank.
  void Initialize(const GetTopRes& res, const Config::GuildConfigModel& guildConfig, int currentSelectedRank);

 private:
  WIRED(ScrollView, scrollView);
  WIRED_TEMPLATE(GvgSpecialEventPointReward, gvgSpecialEventPointReward);
  WIRED(Text, currentGuildRankText);
  WIRED(Text, SortingButtonText);
  std::vector<Ref<GvgSpecialEventPointReward>> rows;
};

}  // namespace Varek::View::GvgSpecialEvent
