#pragma once
#include "engine/data/DateTime.h"
#include "game/data/shooting_gacha/ShootingGachaRecords.h"

namespace Varek::Config::ShootingGacha {

// The names, times and texts of the shooting gallery. What animators and templates are called here must be called so in
// the scene's data, too.
struct ShootingGachaDefine {
  using ResultType = Data::ShootingGacha::ShootingGachaResultType;

  static constexpr const char* shootingGachaConfirmOKPopup = "ShootingGachaConfirmPopup";
  static constexpr const char* shootingGachaProbabilitySelectPopup = "ProbabilitySelectPopUp";
  static constexpr const char* LabelYellowColorHexidecimal = "ffed24";
  static constexpr const char* LabelRedColorHexidecimal = "f2681d";
  static constexpr const char* LabelGrayColorHexidecimal = "ffffff";
  static constexpr const char* LabelOrangeColorHexidecimal = "c94223";
  static constexpr const char* shootingGachaEndTimeFormat = "yyyy/MM/dd HH:mm";

  static constexpr const char* AnimationSoundFileName = "se_shooting_gacha";
  static constexpr const char* NoFrameAssetBundleName = "item_shooting_gacha";  // materials on the belt

  static constexpr int BeltLength = 6;  // the prizes that can be seen, with the stock behind them

  // Triggers of the belt's animator.
  static constexpr const char* AnimatorSetAnimationTriggerName = "SetAnimation";
  static constexpr const char* AnimatorSetMultiAnimationIdleTriggerName = "SetMultiAnimationIdle";
  static constexpr const char* AnimatorSetMultiAnimationTriggerName = "SetMultiAnimation";
  // Its states whose end the screen waits for.
  static constexpr const char* AnimatorStateStockUpAnimationName = "StockUp";
  static constexpr const char* AnimatorStateStockSetAnimationName = "StockSet";
  static constexpr const char* AnimatorStateStock5SetAnimationName = "Stock5Set";
  // Trigger of the one that darkens the page before a movie.
  static constexpr const char* AnimatorStateFadeAnimationName = "BlackFadeIn";

  static constexpr const char* movie1FilePath = "vuz/BeltConveyor1.zid";
  static constexpr const char* movie2FilePath = "vuz/BeltConveyor2.zid";
  static constexpr const char* movie3FilePath = "vuz/BeltConveyor3.zid";
  static constexpr const char* movie4FilePath = "vuz/BeltConveyor4.zid";
  static constexpr const char* SuperBeltConveyorFilePath = "vuz/SuperBeltConveyorGacha.zid";
  // A single shot's movie by its result. None, with a warning, for a result that there isn't.
  static const char* MoviePathOf(ShootingGachaType type, int resultType);

  static constexpr float TimeToShowSkipButton = 1;
  static constexpr float TimeToExecDelayButton = 1.5f;  // before a result's button draws again

  // The page. Times are the device's.
  static std::string GetDateString(DateTime endTime);
  static std::string GetEventDateString(DateTime endTime);
  static std::string GetTicketPossessionString(int ticketNum);

  // A guild's points: red when they have reached the most.
  static std::string shootingGachaGuildSharePointNotJoinGuildStr();
  static std::string GetGuildSharePointString(int currentTicketNum, int maxCurrentNum);
  static std::string GetGuildSharePointTopString(int currentTicketNum, int maxCurrentNum);
  static std::string GetGuildSharePointRewardString(int currentTicketNum, int maxCurrentNum);  // without the most

  static std::string GetRedString(const std::string& str);
  static std::string GetColorString(const std::string& str, const std::string& color);
  static std::string GetYellowString(const std::string& str);
  static std::string GetResultRedString(const std::string& str);
  static std::string GetNumberString(int number);
  static std::string GetNumberRedString(int number);
  static std::string GetNumberOrangeString(int number);
  static std::string GetColor(int indice);  // of one of the three chances of a hit

  // Before a draw.
  static std::string GetExecConfirmPopupUpperString(int ticketNum, int gachaCount);
  static std::string shootingGachaExecConfirmPopupDown1Str();
  static std::string shootingGachaExecConfirmPopupDown2Str();

  static std::string GetHistoryString(int max);

  // Results. The name of one that there isn't is empty.
  static std::string GetResultTypeName(int resultType);
  static std::string GetResultTypeString(int resultType);  // as a heading
  static std::string GetResultPointGetString(int resultPoint);
  static std::string GetRewardGetString(const std::string& rewardName);
  static std::string GetGoldRewardGetString(int num);
  static std::string GetCrystalRewardGetString(int num);
};

}  // namespace Varek::Config::ShootingGacha

namespace Varek {
using Config::ShootingGacha::ShootingGachaDefine;
}  // namespace Varek
