#include "game/controller/login/PreLoginData.h"

#include "engine/core/Log.h"
#include "engine/data/RecordJson.h"
#include "engine/device/Preferences.h"
#include "framework/http/Connection.h"
#include "game/config/EnvironmentDefine.h"

namespace Varek::Controller::Login {

using Config::EnvironmentDefine;

template <class T>
static std::optional<T> Read(const std::string& text) {
  T value;
  std::string error;
  const auto json = Json::Parse(text, &error);
  if (json && json->IsObject() && FromJson(*json, value, error)) return value;
  Log::Warning("A file for clients before the login can't be read: {}", error);
  return std::nullopt;
}

static bool IsInForce(const std::optional<ServerMigrationValue>& migration) {
  return migration && migration->serverMigrationStatus != "0";
}

// Gives the file's text, or nothing.
static void Get(const std::string& url, const std::function<void(const std::optional<std::string>&)>& onFinish) {
  const auto connection = GetConnection::Create(url);
  connection->SetEventHandlers([onFinish](WWW& answer) { onFinish(answer.Text()); },
                               [onFinish, url](const KorvoHttpException& error) {
                                 Log::Warning("{} can't be fetched: {}", url, error.ToString());
                                 onFinish(std::nullopt);
                               });
  connection->Start();
}

std::string PreLoginData::GetPreLoginDataURL() {
  return EnvironmentDefine::GetPreLoginDataUrl() + "prelogin/preLoginData.json";
}
std::string PreLoginData::GetServerMigrationURL() {
  return EnvironmentDefine::GetServerMigrationUrl() + "migration/serverMigration.json";
}

void PreLoginData::GetPreLoginData(std::function<void(const std::optional<PreLoginDataValue>&)> onFinish) {
  Get(GetPreLoginDataURL(), [onFinish = std::move(onFinish)](const std::optional<std::string>& text) {
    onFinish(text ? Read<PreLoginDataValue>(*text) : std::nullopt);
  });
}

void PreLoginData::CheckServerMigration(std::function<void(bool isRead)> onFinish) {
  Get(GetServerMigrationURL(), [onFinish = std::move(onFinish)](const std::optional<std::string>& text) {
    const auto value = text ? Read<ServerMigrationValue>(*text) : std::nullopt;
    Preferences::SetInt("Server#Migration#Status", IsInForce(value));
    onFinish(value.has_value());
  });
}

bool PreLoginData::IsServerMigration(const std::string& json) { return IsInForce(Read<ServerMigrationValue>(json)); }

}  // namespace Varek::Controller::Login
