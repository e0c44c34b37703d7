#pragma once
#include "engine/ui/Image.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/common/CacheClearing.h"
#include "game/controller/login/AccountTakeOver.h"
#include "game/controller/login/CountrySelection.h"
#include "game/controller/login/FirstScreen.h"
#include "game/controller/login/LoginSequence.h"
#include "game/controller/login/ServerMigration.h"
#include "game/controller/login/SupportMenu.h"
#include "game/view/login/CompanyLogoParts.h"
#include "game/view/login/LoginMenuMainView.h"
#include "game/view/option/ChangeLanguageEventHandler.h"

namespace Varek::Controller::Login {

// The title ("Login"): the first screen of every start, and the one to which lost sessions lead back.
//
// The company's logo shows while the client learns what it has to know before a login. A new device asks for the
// player's country. Then the title stands, until a tap starts the login sequence. What else the title can do are
// components of their own beside this one.
class LoginMenuController : public Common::BaseController, public ISelectHostEventHandler {
 public:
  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
  bool IsPlayBgmCommon() const override { return false; }
  BackType ViewBackType() const override { return BackType::None; }

  // The tap on the title. Where to is for the login sequence to find out; only a move to the title itself goes there.
  void OnTransitionSceneStart(const std::string& sceneName, LoadMode mode = LoadMode::Additive,
                              Callback<> callback = {}) override;
  using BaseController::OnTransitionSceneStart;
  void PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) override;
  using BaseController::OnEnterState;
  void OnEnterState(Animator& animator, const AnimatorStateInfo& state, int layer) override;
  void OnSelectHost() override;

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  Routine PrepareTitle();
  Routine ReadPublishedData();
  Routine EnterState(std::string state);
  void DecideAboutCountry();
  void EndCompanyLogo();
  Routine InitSound();
  Routine StartLoginTopActive();
  void WelcomeNewDevice();
  static void AdaptGaugeTo(Model::QuestOutBattle::QuestMapGroupType chapter);
  static void PlayLoginBGM();

  WIRED(View::Login::LoginMenuMainView, loginMenuMainView);
  WIRED(FirstScreen, firstScreen);
  WIRED(Image, topWhiteImage);  // covers the title until it begins
  WIRED(View::Login::CompanyLogoParts, companyLogoParts);
  WIRED(View::Login::GameRatingParts, splashGameRating);
  WIRED_SELF(LoginSequence, loginSequence);
  WIRED_SELF(CountrySelection, countrySelection);
  WIRED_SELF(SupportMenu, supportMenu);
  WIRED_SELF(AccountTakeOver, accountTakeOver);
  WIRED_SELF(ServerMigration, serverMigration);
  WIRED_SELF(Common::CacheClearing, cacheClearing);
  WIRED_SELF(ChangeLanguageEventHandler, changeLanguageEventHandler);

  TaskHandle preparation, soundSetUp;
  bool isFinishGetPreLoginData = false;
  bool isEndingClear = false;  // the story has ended for good
};

}  // namespace Varek::Controller::Login
