#pragma once
#include "engine/ui/CanvasGroup.h"
#include "game/model/gacha/GachaSeriesModel.h"
#include "game/model/item/ItemMstModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/gacha/button/GachaOneTimeButtonView.h"

namespace Varek::View::Gacha {

// Is paid with tickets, and shows how many the player has.
class GachaTicketButtonView : public GachaTenTimesButtonView {
 public:
  void SetUI(const Varek::GachaMstModel& master, const std::string& rateString, const std::string& countText,
             const ItemMstModel& item, int remaining, bool isAnniversary);
  void UpdateUI(const GachaSeriesModel& series) { SetHeld(series.TicketNum()); }

 protected:
  void OnEnable() override { LoadPicture(); }

 private:
  void SetHeld(int tickets);
  void LoadPicture();

  WIRED(Image, payTicketImage);
  WIRED(Text, remainingTicketText);
  WIRED(Image, remainingTicketImage);
  ItemMstModel itemMstModel;
  PictureLoad pictureLoad;
};

// "In 4 draws: 1 rare card". Nothing stands before it when the next draw is the one.
class GachaMilestoneParts : public Component {
 public:
  void Show(const std::string& when, const std::string& what);

 private:
  WIRED(Text, limitedText);
  WIRED(Text, rateText);
};

// Can be drawn for nothing each day, and brings something good after so many draws. With the video of the day there is
// one draw more.
class GachaLoopButtonView : public GachaOneTimeButtonView {
 public:
  static constexpr const char* BaseGachaAdContentsBlockerKey = "AdMovieGacha";
  // Whether this is the draw that the videos belong to.
  static bool IsAdLoop(const Varek::GachaMstModel& master);

  void SetUI(const Varek::GachaMstModel& master, const Ptr<GachaDataModel>& data, const std::string& countText,
             bool isRoyal);

 protected:
  void OnCreate() override;

 private:
  std::string DetailText(const Varek::GachaMstModel& master, bool isRoyal) const;
  std::string MilestoneText() const;

  WIRED(Text, detailText);
  WIRED(GachaMilestoneParts, milestoneParts);
  WIRED(Text, disableParts);
  int totalLimitedCount = 0;  // draws until the next good one
};

// The label of a step and what it promises.
class GachaStepParts : public Component {
 public:
  void Show(const std::string& step, const std::string& phrase);

 private:
  WIRED(Text, stepupText);
  WIRED(Text, stepupBonusText);
};

// The step that the player has reached in a series of them.
class GachaStepupButtonView : public GachaOneTimeButtonView {
 public:
  void SetUI(const GachaStepupDataRecord& entry, const std::string& countText, const std::string& stepText,
             const GachaSeriesModel& series);

 private:
  WIRED(GachaStepParts, stepupButtonsStepParts);
  WIRED(GachaStepParts, stepupLapBonusButtonsStepParts);  // for a step with a bonus of its own
  WIRED(Text, freeText);                                  // in the place of a price
  WIRED(Image, stepupDisableParts);
  WIRED_SELF(CanvasGroup, stepupDisableGreyoutCanvasGroup);
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaLoopButtonView;
using View::Gacha::GachaStepupButtonView;
using View::Gacha::GachaTicketButtonView;
}  // namespace Varek
