#pragma once
#include "game/net/guild_box_gacha/GuildBoxGachaApi.h"
#include "game/view/common/prize/PrizeImage.h"
#include "game/view/guild_box_gacha/GuildBoxGachaButtons.h"

// What a draw from the guild's box has brought. Each view is filled first, and then shown.
namespace Varek::View::GuildBoxGacha {

using Data::GuildBoxGacha::GuildBoxGachaGainObjectDataRecord;
using Data::GuildBoxGacha::RewardDataRecord;

class GuildBoxGachaItemResultView : public Component {
 public:
  void Initialize(const GuildBoxGachaGainObjectDataRecord& gain, const RewardDataRecord* reward);

 private:
  WIRED(PrizeImage, itemImage);
  WIRED(Text, questResultRewardItemValueText);
  WIRED(GachaResultOkButton, oKButton);
};

// A rare card, which the player takes or gives back to the box, for crystals. It can be left once that is decided.
class GuildBoxGachaSSResultView : public Component {
 public:
  void Initialize(const GuildBoxGachaGainObjectDataRecord& gain);
  // The last draw may have reached a reward.
  void ShowTaken(const RewardDataRecord* reward);
  void ShowReturned(int freeCoinNum, const RewardDataRecord* reward);
  bool AfterChoice() const { return afterChoice; }

 private:
  void SetAfterChoice(bool value);

  WIRED(SceneObject, itemClearBouns_move);  // the crystals
  WIRED(PrizeImage, cardImage);
  WIRED(Text, guildBoxGachaResultText);
  WIRED(Text, guildBoxGachaRemainText);
  WIRED(GachaResultReturnButton, returnButton);
  WIRED(GachaResultGetButton, getButton);
  WIRED(GachaResultOkButton, oKButton);

  GuildBoxGachaGainObjectDataRecord shown;
  bool afterChoice = false;
};

// Asks whether a rare card is to be taken or given back, and tells that it was.
std::string QuestionText(const GuildBoxGachaGainObjectDataRecord& gain, GetCardType type);
std::string CompleteText(const GuildBoxGachaGainObjectDataRecord& gain, GetCardType type);

}  // namespace Varek::View::GuildBoxGacha
