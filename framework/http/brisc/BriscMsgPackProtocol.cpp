/*
 * Turns records into enciphered MessagePack requests and enciphered answers back into records,
 * asking the config for the key each time. The two request forms differ in the payload entry,
 * which the longer one writes before the common fields.
 */
#include "framework/http/brisc/BriscMsgPackProtocol.h"

#include <stdexcept>

#include "framework/common/DefaultContainer.h"
#include "framework/crypto/BasicCrypto.h"
#include "framework/http/IMsgPackConfig.h"
#include "framework/http/brisc/BriscBody.h"

namespace Korvo {

static std::string CryptKey() { return DefaultContainer::Resolve<IMsgPackConfig>()->GetCryptKey(); }

std::string BriscMsgPackProtocol::SerializeRequest() const {
  return BasicCrypto::Encrypt(CryptKey(), Pack(BriscReqContainer<>::ForPlayer()));
}

// The payload comes first, then the entries that every envelope has.
std::string BriscMsgPackProtocol::SerializeRequest(const void* record, const RecordType& type) const {
  PackWriter envelope;
  envelope.Map(1 + RecordTypeOf<BriscReqContainer<>>().fieldCount);
  envelope.Text("payload");
  envelope.bytes += Pack(record, type, PackedBy::Client);
  // The six common fields pack to a map with a one-byte header, 0x86, and cutting it leaves bare
  // entries for the outer map of seven. From sixteen fields on the header would be longer than one
  // byte.
  envelope.bytes += Pack(BriscReqContainer<>::ForPlayer()).substr(1);  // without its own count
  return BasicCrypto::Encrypt(CryptKey(), envelope.bytes);
}

bool BriscMsgPackProtocol::DeserializeResponse(std::string_view response, void* record, const RecordType& type) const {
  std::string error = "The body is damaged or was enciphered with another key";
  const auto packed = BasicCrypto::Decrypt(CryptKey(), response);
  if (packed) BriscBody::LogAnswer(*packed, type.Name());
  if (!packed || !Unpack(*packed, record, type, error)) throw std::runtime_error(error);
  // A lone nil byte is a valid answer without a record and gives false; failures throw instead.
  return *packed != "\xc0";
}

}  // namespace Korvo
