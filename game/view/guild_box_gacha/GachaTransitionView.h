#pragma once
#include "game/net/guild_box_gacha/GuildBoxGachaApi.h"
#include "game/view/gacha/pickup/GachaPickupView.h"
#include "game/view/guild_box_gacha/GuildBoxGachaButtons.h"

namespace Varek::View::GuildBoxGacha {

// The page of the guild's box: its featured cards, one at a time, what was drawn last, and the draw.
class GachaTransitionView : public Component {
 public:
  static constexpr int maxPickupIndex = 7;

  void InitPickup(const GetGuildBoxGachaTopRes& top);  // once, with the first card
  void InitializeView(const GetGuildBoxGachaTopRes& top);
  // To the one before it or behind it.
  void OnGachaPickupViewFlick(bool isLeftFlick);
  int CurrentCardMstId() const { return currentCardMstId; }  // 0 without a featured card

  Ref<Gacha::GachaPickupView> GachaPickupView() const { return gachaPickupView; }
  Ref<Gacha::GachaPickupTimerManager> Timer() const { return gachaPickupView->GachaPickupTimerManager(); }

 protected:
  void OnDisable() override { turning.Stop(); }

 private:
  using Pickups = std::vector<Data::GuildBoxGacha::GuildBoxGachaPickupDataRecord>;

  Routine OnGachaPickupViewFlickCallback(bool isLeftFlick);
  void SetPickups(Pickups featured);  // begins with the first when there are more or fewer than before
  void ShowPickup();
  void SetCommentFrameView(const std::vector<Data::GuildBoxGacha::GuildBoxGachaLogMessageListDataRecord>& log);
  void SetGachaButtonEnable(bool isEnable);

  WIRED_SELF(Animator, animator);
  WIRED(Text, guildBoxEventDateText);
  WIRED(Gacha::GachaPickupView, gachaPickupView);
  WIRED(Text, itemCountText);
  WIRED(GachaDetailButton, detailButton);
  WIRED(SceneObject, notJoinGuildParts);
  WIRED(SceneObject, joinGuildParts);
  WIRED(Text, guildBoxGachaCommentText);
  WIRED(Text, bloodItemCountText);
  WIRED(Text, informationText);
  WIRED(GuildBoxGachaContentListButton, contentListButton);
  WIRED(GachaCountRewardButton, countRewardButton);
  WIRED(GachaHowToPlayButton, howToPlayButton);
  WIRED(GuildBoxGachaOpeningMovieButton, openingMovieButton);
  WIRED(GachaButton, gachaButton);
  WIRED(Text, gachaButtonPriceText);
  WIRED(SceneObject, disableParts);

  Pickups pickups;
  int currentCardMstId = 0;
  TaskHandle turning;
};

}  // namespace Varek::View::GuildBoxGacha
