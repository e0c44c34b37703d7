/*
 * Passes errors, exceptions and the crash text left by an earlier run to ReportSender.
 * StartKorvoCrashReport must come first, since Post drops its message while there is no instance,
 * and the deployment must be set before anything is sent, as Send reads a key from it. TrackError
 * and the crash reporter go through Post to the main thread; the last crash goes straight to Send.
 */
#include "framework/crash_report/VarekAppCenter.h"

#include <filesystem>

#include "engine/core/Crashes.h"
#include "engine/core/Frame.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Device.h"
#include "engine/device/Files.h"
#include "framework/config/Deployment.h"
#include "framework/game_lib/LoginAPI.h"
#include "framework/native_interfaces/FennwickIdentifierManager.h"
#include "framework/services/ReportSender.h"

namespace Korvo {

VarekAppCenter::Settings VarekAppCenter::GetSettings() {
  return {.iOSAppSecret = Deployment::Current().crashSecretIos,
          .androidAppSecret = Deployment::Current().crashSecretAndroid};
}

void VarekAppCenter::StartKorvoCrashReport() {
  if (instance) return;
  const auto object = SceneObject::Create("VarekAppCenter");
  object->KeepAcrossScenes();
  instance = object->AddComponent<VarekAppCenter>();
  GameLib::LoginAPI::OnLoggedIn().Add([] { instance->userId = FennwickIdentifierManager::UUID(); });
  instance->SendLastCrash();
  // Comes after SendLastCrash, which has by now read the same file, so what it sends is from the
  // earlier run.
  Crashes::KeepIn(DataFolders::CrashFile());
  Crashes::SetReporter([](const std::string& report) { Post("exception", report); });
}

void VarekAppCenter::TrackError(const std::string& message) { Post("error", message); }

// What throws in every frame is told once, and doesn't push all else out of the queue.
void VarekAppCenter::Post(const char* kind, const std::string& message) {
  MainThread::Post([=] {
    // The exchange stores the new message and returns the one before, so A, A, B, A is sent as A,
    // B, A. The kind isn't compared.
    if (instance && std::exchange(instance->lastMessage, message) != message) instance->Send(kind, message);
  });
}

void VarekAppCenter::Send(const char* kind, const std::string& message, std::function<void()> onTaken) {
  const Json values = Json::Object({{"app", GetSettings().androidAppSecret},
                                    {"version", Device::GetApplication().version},
                                    {"user", userId},
                                    {"message", message}});
  // Without an answer onTaken isn't called, so the crash file stays and is sent again at the next
  // start.
  ReportSender::Instance().Send("crashes", kind, values, [onTaken = std::move(onTaken)](const auto& answer) {
    if (answer && onTaken) onTaken();
  });
}

// The file stays until the service has it.
void VarekAppCenter::SendLastCrash() {
  const std::string file = DataFolders::CrashFile();
  const auto forget = [file] {
    std::error_code ignored;
    std::filesystem::remove(file, ignored);
  };
  if (const auto crash = ReadFile(file)) Send("crash", *crash, forget);
}

}  // namespace Korvo
