/*
 * Checks the helpers for developers: a flag for their machines, a store for objects, a register of
 * things not disposed of, the timing of scene loads, records in files, the host list and chat
 * messages. Several of them are single instances for the whole process, so the counts expected
 * here need that nothing has used them before. Whatever takes time moves on only while the test
 * steps frames.
 */
#include <gtest/gtest.h>

#include <thread>

#include "engine/core/Frame.h"
#include "engine/core/scene/SceneObject.h"
#include "engine/device/Files.h"
#include "framework/debug_utilities/Chatwork.h"
#include "framework/debug_utilities/DataStore.h"
#include "framework/debug_utilities/DebugDisposables.h"
#include "framework/debug_utilities/HostMessage.h"
#include "framework/debug_utilities/HostSelectorConfig.h"
#include "framework/debug_utilities/LoadSceneElapseTime.h"
#include "framework/debug_utilities/LocalStorageManager.h"
#include "partner/social_kit/SocialKitSettings.h"
#include "tests/support/Frames.h"
#include "tests/support/TextHost.h"

namespace Korvo {

TEST(DebugUtilities, OnlyOneMarksADeveloperMachine) {
  for (const auto [stored, isDevVm] : {std::pair{0, false}, {1, true}, {2, false}}) {
    Preferences::SetInt("isDevVm", stored);
    EXPECT_EQ(HostSelectorDevVmManager::IsDevVm(), isDevVm);
  }
  HostSelectorDevVmManager::SetDevVm(true);
  EXPECT_TRUE(HostSelectorDevVmManager::IsDevVm());
}

TEST(DebugUtilities, AStoreHandsObjectsOn) {
  DataStore& store = DataStore::Instance();
  // Without a key the type takes its place, which is why GetModel and DeleteModel find this text
  // by std::string alone.
  store.SetModel(std::string("lantern"));
  store.SetModel("oil", 3);
  EXPECT_EQ(store.GetModel<std::string>(), "lantern");
  EXPECT_EQ(store.GetModel<int>("oil"), 3);
  // An unknown key gives no value, while a known key with another type throws, so a caller can
  // tell the two apart.
  EXPECT_EQ(store.GetModel<int>("wick"), std::nullopt);
  EXPECT_THROW(store.GetModel<std::string>("oil"), std::bad_any_cast);
  store.DeleteModel<std::string>();
  EXPECT_EQ(store.Count(), 1);
  store.Clear();
  EXPECT_FALSE(store.HasKey("oil"));
}

TEST(DebugUtilities, WhoGoesWithoutBeingDisposedOfIsNamed) {
  struct Request {};
  auto forgotten = MakePtr<Request>(), disposed = MakePtr<Request>(), ofAThread = MakePtr<Request>();
  std::thread([&] { DebugDisposables::Register(ofAThread); }).join();
  DebugDisposables::Register(forgotten);
  DebugDisposables::Register(disposed);
  EXPECT_EQ(DebugDisposables::Count(), 3);
  DebugDisposables::Disposed(disposed);
  // Both objects lose their last owner here, but only one was reported as disposed of. The
  // register must not own what it watches, or neither would go. The object from the thread is
  // still held and makes up the final count of 1.
  forgotten = disposed = nullptr;
  int changes = 0;
  DebugDisposables::Instance()->OnChange.Add([&] { changes++; });
  Frame::Step(1.5);
  Frame::Step(1.5);
  ASSERT_EQ(DebugDisposables::Drains().size(), 1);
  EXPECT_NE(DebugDisposables::Drains()[0].type.find("Request"), std::string_view::npos);
  EXPECT_EQ(DebugDisposables::Count(), 1);
  EXPECT_EQ(changes, 1);
}

TEST(DebugUtilities, ASceneIsThereWithTheFirstOfManyShortFrames) {
  std::vector<std::pair<std::string, int>> reports;
  LoadSceneElapseTime::AddOnReport([&](const std::string& scene, int time) { reports.emplace_back(scene, time); });
  Frame::Step(0);
  LoadSceneElapseTime::Start("Hall", 25, 3);
  // With 25 and 3, frames of 20 ms count as short and three in a row are wanted. The frame of 100
  // ms comes after two short ones and starts the count again, so after the last two of the list
  // one is still lacking.
  for (const double length : {0.5, 0.02, 0.02, 0.1, 0.02, 0.02}) Frame::Step(length);
  EXPECT_TRUE(reports.empty());
  Frame::Step(0.02);
  ASSERT_EQ(reports.size(), 1);
  EXPECT_EQ(reports[0].first, "Hall");
  // The time runs to the end of the first frame of the row: 500 + 20 + 20 + 100 + 20 = 660 ms. The
  // two frames that confirmed it are not included.
  EXPECT_NEAR(reports[0].second, 660, 2);
}

TEST(DebugUtilities, ARecordHasAFileOfItsOwn) {
  auto& storage = LocalStorageManager::Instance();
  EXPECT_FALSE(storage.Load<HostGroupsRes>("tests/hosts"));
  storage.Save("tests/hosts", HostGroupsRes{"here", {"one", "two"}});
  EXPECT_EQ(storage.Load<HostGroupsRes>("tests/hosts")->hosts.back(), "two");
  EXPECT_THROW(storage.Save("../outside", HostGroupsRes()), std::invalid_argument);
}

struct HostList : Component, IHostSelectedEventHandler {
  std::string chosen;
  void OnHostSelected(SceneObject& host) override { chosen = host.Name(); }
};

TEST(DebugUtilities, AServerThatIsTouchedTellsTheList) {
  const auto list = SceneObject::Create("List")->AddComponent<HostList>();
  const auto entry = SceneObject::Create("Entry")->AddComponent<HostMessage>();
  // The entry knows just the scene object of the list. The click reaches the component there
  // through IHostSelectedEventHandler and brings the entry's own object along.
  entry->HostSelectorController = &list->GetObject();
  entry->OnHostClicked();
  EXPECT_EQ(list->chosen, "Entry");
}

TEST(DebugUtilities, AMessageGoesToTheDevelopersRoom) {
  TextHost host({"HTTP/1.1 200 OK\r\nContent-Length: 0\r\n\r\n"});
  const std::string file = testing::TempDir() + "deployment.json";
  WriteFile(file, R"({"social": {"developersChat": {"server": ")" + host.url.substr(0, host.url.size() - 1) +
                      R"(", "token": "t1", "room": "7"}}})");
  HolvetGameLib::SocialKit::SocialKitSettings::UseDeploymentFile(file);
  const auto chat = SceneObject::Create("Chat")->AddComponent<Chatwork>();
  // Without a room nothing is sent. The host has a single answer ready, and a message to nobody
  // would use it up before the real one.
  chat->RoomId.clear();
  chat->PostAsync("to nobody");
  chat->RoomId = "7";
  chat->PostAsync("a & b");
  ASSERT_TRUE(StepUntil([&] { return host.answered == 1; }));
  // The ampersand has to arrive as %26, or it would end the body field in the form.
  for (const char* part : {"POST /v1/rooms/7/messages ", "X-ChatWorkToken: t1", "body=a%20%26%20b"})
    EXPECT_NE(host.requests.find(part), std::string::npos) << host.requests;
}

}  // namespace Korvo
