#pragma once
#include <gtest/gtest.h>

#include <source_location>

#include "game/event_handler/common/BaseInitialData.h"
#include "standin/server/Server.h"

namespace Play {

using namespace Varek;
using Delivery = Standin::HttpAnswer::Delivery;
using Standin::Fault;
using Standin::Player;
using Standin::World;

class Shots;

// The whole game against the stand-in, played by a script. A walk says what the player does and sees:
//
//   struct ShopWalk : PlayFixture {};
//   TEST_F(ShopWalk, APotionIsBought) {
//     Start("Shop", ShopController::InitialData{.shopMstId = 2});
//     Tap("itemList#0/buyButton");
//     SeePopup("CommonQuestionPopup");
//     Tap("okBtn");
//     SeeText("itemList#0/stockText", "4 left");
//   }
//
// Things are named by a path of objects, of which any but the last may be left out. "itemList#2" is the third row of a
// list, child of an object, or member of a WIRED_LIST. What lies in a scroll view is brought into sight first.
//
// Each step waits for what it needs, up to `patience`; otherwise it says what was in the way and ends the test. All
// times are the frames' time, which stands while a call, download, push or task of the store is under way.
class PlayFixture : public testing::Test {
 protected:
  using Place = std::source_location;
  using Script = std::function<void()>;

  PlayFixture();
  ~PlayFixture() override;

  // --- The program starts, once in each run. What is done to the server or the device before that is there already.

  // The player logs in, on a device that holds all tables and files, and comes to the home screen or to the named one.
  // The server's log of requests begins behind the login; without a name, behind the home screen's load. The
  // announcements count as shown.
  void Start(const std::string& scene = {}, const BaseInitialData& data = {}, Place place = Place::current());
  // On the device as it is, which is a new one unless Return has been called.
  void StartAtTitle();
  // Makes this the device of a player who has played before.
  void Return();

  // --- What the player does. Each of these goes on until the screen has come to rest, for five seconds at most.

  void Tap(const std::string& path, Place place = Place::current());
  void Hold(const std::string& path, double seconds = 0.7, Place place = Place::current());
  // From the middle of the object, in units with y upwards. The finger rests before it is lifted, unless it flings.
  void Drag(const std::string& path, Vector2 way, bool flings = false, Place place = Place::current());
  void DragOnto(const std::string& path, const std::string& target, Place place = Place::current());
  // Replaces what the field holds, and ends the edit.
  void Type(const std::string& path, const std::string& text, Place place = Place::current());
  void PressBack(Place place = Place::current());
  void ReadGuides(Place place = Place::current());  // taps until nothing more is explained
  // Goes on with the very next frame: for second taps, and for what happens while a call runs.
  void TapAndGoOn(const std::string& path, Place place = Place::current());

  // --- What the player sees

  void SeeScreen(const std::string& scene, Place place = Place::current());
  void SeePopup(const std::string& name, Place place = Place::current());  // the top one, by its prefab's last word
  void SeeNoPopup(Place place = Place::current());
  void See(const std::string& path, Place place = Place::current());
  void SeeNo(const std::string& path, Place place = Place::current());
  // All words on the object, as TextOf gives them.
  void SeeText(const std::string& path, const std::string& text, Place place = Place::current());
  // Some text on the screen has them in it.
  void SeeWords(const std::string& words, Place place = Place::current());
  // No mask is up, and something reacts to a finger.
  void SeeThatPlayerCanGoOn(Place place = Place::current());

  // As it is now, without waiting.
  static std::string CurrentScreen();
  static std::string CurrentPopup();  // empty without one
  static bool IsShown(const std::string& path);
  static bool CanTap(const std::string& path);
  // These wait until the object is shown. Several texts on it are joined by " | ".
  std::string TextOf(const std::string& path, Place place = Place::current());
  int CountRows(const std::string& path, Place place = Place::current());
  Ref<SceneObject> ObjectAt(const std::string& path, Place place = Place::current());

  // With SHOTS=folder each step leaves a picture by itself; this adds one, of a battle or an animation.
  void Shot(const std::string& name);

  // --- Time

  void Pass(double seconds, Place place = Place::current());
  void WaitUntil(const std::string& what, const std::function<bool()>& condition, Place place = Place::current());
  // The clocks of device and server move on at once, as if the device had slept. Every walk begins at noon in Japan on
  // Saturday, 26 December 2026.
  void MoveClock(TimeSpan span, Place place = Place::current());
  void SetClock(DateTime japanTime, Place place = Place::current());

  double patience = 30;
  double frameLength = 1.0 / 30;

  // --- The other side. Its players have seen all that the guides explain, unless standin/player/Guides.h is told
  // otherwise.

  // Does something to this player on the server, or looks at him there.
  void OnServer(const std::function<void(Player&)>& action) { OnServer(uuid, action); }
  void OnServer(const std::string& who, const std::function<void(Player&)>& action);
  // Another player, who has no client; the name is his uuid too. Gives his user id.
  int AddPlayer(const std::string& name);
  // He makes a call of the game API, or one through the relay, and the room hears of it. A refusal throws ApiError.
  template <class Res, class Req>
  Res CallAs(const std::string& who, const std::string& path, const Req& request) {
    Res answer;
    std::string error;
    if (!Unpack(CallPacked(who, path, Pack(request)), answer, error)) throw std::runtime_error(path + ": " + error);
    return answer;
  }
  std::string RelayAs(const std::string& who, Standin::RelayCall call);

  // --- Several runs of the program, each a process of its own; all before this test's own Start. The script begins
  // with a Start. Variables that it changes are as before when it is over.

  // The program ends after the script. Device, server and clock stay as it has left them.
  void EarlierRun(const Script& script, Place place = Place::current());
  // The same for another player, on a device of his own.
  void EarlierRunOf(const std::string& who, const Script& script, Place place = Place::current());
  // Plays the script once, and then twice for each call that it made behind the login: the server refuses that call, or
  // its connection is cut. There the script ends; the player answers the popups with OK and must be able to go on.
  // Only calls that match the pattern fail. Nothing stays of these runs.
  void FailEachCall(const Script& script, const std::string& pattern = "/api/*", Place place = Place::current());

  std::string uuid = "ann";
  Standin::Server server;

 private:
  struct FaultHasStruck {};

  void LogIn(const std::string& scene, const BaseInitialData& data, Place place);
  void Step(Place place, double realSeconds = 0);
  void FinishWork(Place place);
  // The function says what is still in the way; nothing once the wait is over.
  void Await(const std::string& what, const std::function<std::string()>& obstacle, Place place);
  void AwaitSight(const std::string& what, const std::function<std::string()>& obstacle, Place place);
  Vector2 Reach(const std::string& path, Place place);
  void Stroke(Vector2 from, Vector2 to, bool flings, Place place);
  void ComeToRest(const std::string& step, Place place);
  [[noreturn]] void Fail(const std::string& message, Place place);
  std::string CallPacked(const std::string& who, const std::string& path, const std::string& request);

  void StockDevices();
  Json RunApart(const std::string& name, const std::string& device, const Script& script, Place place);
  void TakeOver(const Json& run);
  void FailCall(const Script& script, const Fault& fault, Place place);

  std::unique_ptr<Shots> shots;
  std::string deviceFolder;
  std::optional<Fault> plannedFault;  // takes effect behind the login
  bool isStarted = false, isFaultSet = false;
};

}  // namespace Play
