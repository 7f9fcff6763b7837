#pragma once

#include <rapidjson/fwd.h>

#include <cstddef>
#include <functional>
#include <string>

struct msgpack_object;
struct msgpack_packer;

namespace Zentik
{
class IDataObject;

/// Turn a node of either format into JSON or MessagePack.
void objToJSON(rapidjson::Document& document, rapidjson::Value& value, IDataObject* object);
void objToMsgPack(msgpack_packer& packer, IDataObject* object);

/// Texts are written in MessagePack's old raw format, the only one that all readers know.
void packText(msgpack_packer& packer, const char* text, size_t length);
/// What the function packs, as newBytes gives it.
char* packBytes(const std::function<void(msgpack_packer&)>& pack, size_t& size);

/// Compact JSON. Numbers that JSON can't say, as infinity, become null.
void writeJson(const rapidjson::Value& value, rapidjson::StringBuffer& text);
std::string toJson(const rapidjson::Value& value);

/// A copy with a zero byte behind it, which the size counts. The caller deletes it with delete[]. Null without bytes.
char* newBytes(const char* bytes, size_t length, size_t& size);
}
