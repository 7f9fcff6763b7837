#pragma once

#include "Framework/Serialize/ISerializer.h"

#include <string>

namespace Zentik
{
/// Writes documents as JSON or MessagePack, dictionaries as property lists.
class CSerializer : public ISerializer
{
public:
    void writeToFile(engine::Dictionary* dictionary, const char* path) override;
    engine::Dictionary* readFromFile(const char* path) override;
    bool writeToJSONFile(IDataObject* object, const char* path) override;
    bool writeToMsgPackFile(IDataObject* object, const char* path) override;
    char* writeToJSON(IDataObject* object, size_t& size) override;
    char* writeToMsgPack(IDataObject* object, size_t& size) override;
};

/// A document of either format as JSON. Empty for null.
std::string toJson(IDataObject* object);
}
