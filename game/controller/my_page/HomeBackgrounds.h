#pragma once
#include "game/controller/my_page/HomeStep.h"
#include "game/data/my_page/MyPageValues.h"
#include "game/net/my_page/MyPageRecords.h"

namespace Varek::Controller::MyPage {

// What the character stands in front of: the screen's own view, the backgrounds that the server offers in its place,
// and the effect of a season over all of them.
class HomeBackgrounds : public HomeStep {
 public:
  using Offer = Net::Http::MyPage::SwitchableBackgroundInfo;
  using EffectInfo = Net::Http::MyPage::SpecialBackgroundDustEffectInfo;

  void MakeOwn();
  Routine SetBackground(std::optional<Offer> offer, bool isTutorial);
  Routine ShowSeasonEffect(EffectInfo info);
  void ShowNext();
  bool Has(int backgroundId) const;
  // Lets only the screen's own backgrounds show, when it has several.
  void HideCommonBackground() const;

  // The forced one; else the newest that the player has never seen; else the one of the last visit; else the first.
  static int Choose(const std::vector<int>& ids, const Offer& offer, const Data::MyPage::MyPageBackgroundValue& stored);

 private:
  struct MyPageBackground {
    int id{}, displayType{};
    Ref<SceneObject> frontObject, backObject;

    void SetActive(bool isActive) const;
  };

  Routine CreateSwitchableBackground(Offer offer);
  RoutineOf<MyPageBackground> CreateSpecialBackEffect(EffectInfo info);
  Routine Show(size_t index);
  void ShowOnly(size_t index);
  const MyPageBackground& WithPicture(size_t index) const;
  void ShowChangeButton();

  std::vector<MyPageBackground> backgroundList;            // the screen's own comes first
  size_t current = 0, shown = 0;                           // they differ until the current one can be drawn
  bool isChosen = false;                                   // until then the common one stays in sight
  TaskHandle change;                                       // to the current one
  std::optional<std::string> forceBackgroundPopupMessage;  // none while the player may choose
};

}  // namespace Varek::Controller::MyPage
