/*
 * Talks to the document service by sending JSON requests, each built on the project's options and
 * the current session. SignIn stores the session that later requests carry. Read fetches an answer
 * once, for DocumentsOf to take apart, while Listen keeps a line open and turns each snapshot into
 * a list of changes.
 */
#include "framework/documents/DocumentDatabase.h"

#include <fmt/format.h>

#include "engine/data/RecordJson.h"
#include "framework/config/Deployment.h"
#include "framework/services/ServiceLine.h"
#include "partner/JeskReceiver.h"
#include "partner/Payment.h"

namespace Korvo {

static std::string UrlOf(const char* operation) {
  return Deployment::Current().documentsServer + "/services/documents/" + operation;
}

Json DocumentDatabase::Request() const {
  return Json::Object(
      {{"project", options.projectId}, {"appId", options.appId}, {"apiKey", options.apiKey}, {"session", session}});
}

// A coroutine that writes to this object after its wait, so the database must outlive it. The
// texts come by value for the same reason: the caller's may be gone by then.
RoutineOf<ServiceAnswer> DocumentDatabase::SignIn(std::string eMail, std::string password) {
  auto answer = co_await CallService(UrlOf("sign_in"), Request().Set("eMail", eMail).Set("password", password));
  session = answer.Read()["session"].Text();
  co_return answer;
}

RoutineOf<ServiceAnswer> DocumentDatabase::CreateUser(std::string eMail, std::string password) const {
  // The number goes into the signed text and also into the request, so that the signature can be
  // checked against the same three values.
  const int64_t number = HolvetGameLib::JeskReceiver::NextNumber();
  const std::string signature = HolvetGameLib::Payment::sign(fmt::format("{} {} {}", eMail, password, number));
  return CallService(
      UrlOf("create_user"),
      Request().Set("eMail", eMail).Set("password", password).Set("number", number).Set("signature", signature));
}

RoutineOf<ServiceAnswer> DocumentDatabase::Read(const DocumentQuery& query) const {
  // The query is turned into JSON before the routine is returned, so it needn't outlive this call.
  return CallService(UrlOf("read"), Request().Set("query", ToJson(query)));
}

std::vector<Json::Member> DocumentDatabase::DocumentsOf(const ServiceAnswer& answer) {
  const Json all = answer.Read();
  // An empty array is a valid answer and gives no documents; anything but an array counts as
  // damaged.
  if (!all.IsArray()) throw std::runtime_error("The documents can't be read");
  std::vector<Json::Member> documents;
  for (const Json& document : all.Items()) documents.push_back({document["id"].Text(), document["contents"]});
  return documents;
}

// Each snapshot names the collection's version that it leads to; a new connection asks for what came after that.
std::function<void()> DocumentDatabase::Listen(const DocumentQuery& query, OnSnapshot onSnapshot) const {
  // Shared by both callbacks of the line, which outlive this call. The session is copied in here,
  // so a later SignIn doesn't reach a listener that is already running.
  const auto request = std::make_shared<Json>(Request().Set("query", ToJson(query)));
  const auto hear = [request, onSnapshot = std::move(onSnapshot)](const Json& snapshot) {
    request->Set("since", snapshot["version"]);
    std::vector<DocumentChange> changes;
    for (const Json& change : snapshot["changes"].Items())
      changes.push_back({static_cast<DocumentChange::Type>(change["type"].Int()), change["contents"]});
    onSnapshot(std::move(changes));
  };
  const auto line = ServiceLine::Open(UrlOf("listen"), {.request = [request] { return *request; }, .hear = hear});
  return [line] { line->Close(); };
}

}  // namespace Korvo
