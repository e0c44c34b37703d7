#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/view/my_page/MyPageButtons.h"

namespace Varek::View::MyPage {

enum class CleanButtonType { Default, CampaignSpringEvent2020_Pollen };

class CleaningTicketPartsView : public Component {
 public:
  void SetTicketCountText(int ticketCount);

 private:
  WIRED(Text, ticketCountText);
};

// Whether the player may clean, or how long it is until then. The times count down also while the view is hidden, and
// while the player is elsewhere.
class CleaningButtonView : public Component {
 public:
  ~CleaningButtonView() override { countdown.Stop(); }

  // Seconds until the next free cleaning, and those that are left of a time without limits.
  void SetCleaningTime(int remainingSecond, int remainingSecondUnlimitedCleaning, int ticketCount);
  void SetCleanButton(int cleanButtonType);
  bool IsFreeCleaning() const { return coundDownSecond > 0; }
  static std::string ReturnCleaningTimeString(int remainingSecond);  // "1:01:01", without the days

  // These two show with the next SetCleaningTime.
  bool isRoyalUser = false;
  int enemyExpBonusRate = 100;  // percent

 private:
  void SwitchCleaningTimeObj(bool isFull);
  void ShowBonus();
  // Up to these moments of the real clock.
  Routine UpdateRecastTime(double ready);
  Routine UpdateUnlimitedCleaningRemaningTime(double end, double ready);

  WIRED_OPTIONAL(MyPageCleaningButton, button);
  WIRED(Image, iconImage01);
  WIRED(Image, iconImage02);
  WIRED(Text, titleText);
  WIRED_LIST(SceneObject, fullObjList, 1);
  WIRED(Text, readyText);
  WIRED(Text, cleaningTimeText);
  WIRED(Text, unlimitedCleaningTimeText);
  WIRED(CleaningTicketPartsView, cleaningTicketParts);
  WIRED(Image, royalUserEmblem);
  WIRED(Text, enemyExpBonusRateText);
  WIRED(SceneObject, cleaningButtonEffectObj);
  AUTHORED(std::vector<std::string>, campaignIconSprites);

  TaskHandle countdown;
  int ticketCount = 0;
  int coundDownSecond = 0;  // of the time without limits
};

}  // namespace Varek::View::MyPage

namespace Varek {
using View::MyPage::CleaningButtonView;
}  // namespace Varek
