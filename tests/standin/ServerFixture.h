#pragma once
#include "engine/data/Bytes.h"
#include "engine/data/Json.h"
#include "framework/crypto/BasicCrypto.h"
#include "framework/http/brisc/BriscReqContainer.h"
#include "framework/http/brisc/BriscResContainer.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Engine;

inline constexpr std::string_view bodyKey = "fweGfnKtaWBX1dkv";  // made of the keys below by other tools

// A server with one player, "ann", whom the test speaks for on the wire.
class ServerFixture : public StandinFixture {
 protected:
  // Without a data folder it has the game's own.
  explicit ServerFixture(const std::string& dataFolder = "") : StandinFixture(KeptIn("state", dataFolder)) {
    // These values have to match those in caller and signingKey, or the server would refuse the
    // calls.
    server.Run([](World& world) {
      Account& account = world.FindOrAdd("ann").account;
      account.sessionId = "session";
      account.actionToken = "token";
      account.signingKey = "signing key";
      world.SetNow(DateTime(2026, 12, 26, 14, 5, 0));
    });
    caller.uuid = "ann";
    caller.sessionId = "session";
    caller.actionToken = "token";
  }

  static Server::Options KeptIn(const std::string& name, const std::string& dataFolder) {
    return {WithKnownKeys(), dataFolder, DataFolders::Path(DataFolder::Files) + "/" + name, true};
  }

  static Korvo::Deployment WithKnownKeys() {
    Korvo::Deployment deployment = OnFreePort();
    // bodyKey is made of these, so whoever changes them must make it anew.
    deployment.cryptKey = "ABCDEFGHIJKLMNOP";
    deployment.hashKey = "0123456789abcdef0123456789abcdef0123456789abcdef0123456789abcdef";
    deployment.hashSalt = "saltsalt";
    return deployment;
  }

  static void Finish(const WebRequest& request) {
    FinishWork();
    EXPECT_TRUE(request.IsDone());
  }

  std::unique_ptr<WebRequest> Send(const std::string& path, const std::string& body = "", WebHeaders headers = {}) {
    sent = {body, headers};
    return std::make_unique<WebRequest>(WebRequest::Options{address + path, "", headers, body});
  }

  WebHeaders SignaturesOf(const std::string& path, const std::string& body, const std::string& key) {
    // The path signature covers path, body digest and number together, so a signed body can't move
    // to another path or take a new number. The number rises with each call.
    const std::string digest = ToBase64(Sha1(body)), number = std::to_string(++lastNumber);
    return {{"X-call-number", number},
            {"X-post-signature", ToBase64(HmacSha256(key, digest))},
            {"X-path-signature", ToBase64(HmacSha256(key, path + "\n" + digest + "\n" + number))}};
  }

  template <class Request = Korvo::BriscEmptyReq>
  std::unique_ptr<WebRequest> Call(const std::string& path, const Request& payload = {}, WebHeaders headers = {}) {
    Korvo::BriscReqContainer<Request> call;
    // Copies the caller's fields into the base part and leaves the payload alone.
    static_cast<Korvo::BriscReqContainer<>&>(call) = caller;
    call.payload = payload;
    const std::string body = Korvo::BasicCrypto::Encrypt(bodyKey, Pack(call));
    // merge keeps keys that are already there, so a header given by the test wins over a signature
    // of the same name. What gets signed is the encrypted body.
    headers.merge(SignaturesOf(path, body, signingKey));
    auto request = Send(path, body, headers);
    Finish(*request);
    return request;
  }

  std::string AskPartner(const std::string& operation, const std::string& key, Json arguments = Json::Object()) {
    const Korvo::RegionServers& region = server.Deployment().us;
    const std::string body =
        arguments.Set("appId", region.partnerAppId).Set("uuid", "ann").Set("number", ++lastNumber).Write();
    // SignaturesOf counts on as well: starting from 0, the body says number 1 and the header says
    // 2.
    WebHeaders headers = SignaturesOf("/partner/" + operation, body, key);
    headers["X-App-Signature"] = ToBase64(HmacSha256(region.paymentAppSecret, body));
    const auto request = Send("/partner/" + operation, body, headers);
    Finish(*request);
    return request->Body();
  }

  // What was sent last, as somebody would who has recorded it.
  std::unique_ptr<WebRequest> SendAgain(const std::string& path) {
    auto request = Send(path, std::string(sent.first), sent.second);
    Finish(*request);
    return request;
  }

  template <class Result>
  Korvo::BriscResContainer<Result> Read(const WebRequest& request) {
    Korvo::BriscResContainer<Result> answer;
    std::string error;
    // If this or the unpacking fails, the test is marked as failed but goes on with whatever
    // answer holds.
    const auto packed = Korvo::BasicCrypto::Decrypt(bodyKey, request.Body());
    if (!packed || !Unpack(*packed, answer, error)) ADD_FAILURE() << request.Status() << " " << error;
    return answer;
  }

  std::string address = server.Deployment().us.gameServer;
  std::string signingKey = "signing key";
  Korvo::BriscReqContainer<> caller;
  std::pair<std::string, WebHeaders> sent;
  int64_t lastNumber = 0;
};

}  // namespace Standin
