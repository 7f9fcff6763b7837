#pragma once

#include <rapidjson/fwd.h>

struct msgpack_packer;

namespace Zentik
{
class IDataObject;

/// Turn a node of either format into JSON or MessagePack.
void objToJSON(rapidjson::Document& document, rapidjson::Value& value, IDataObject* object);
void objToMsgPack(msgpack_packer& packer, IDataObject* object);
}
