#pragma once

#include <cstddef>

namespace engine
{
class Dictionary;
}

namespace Zentik
{
class IDataObject;

/// Writes documents and dictionaries to memory or files.
class ISerializer
{
public:
    virtual ~ISerializer() = default;

    /// Property lists.
    virtual void writeToFile(engine::Dictionary* dictionary, const char* path) = 0;
    virtual engine::Dictionary* readFromFile(const char* path) = 0;

    virtual bool writeToJSONFile(IDataObject* object, const char* path) = 0;
    virtual bool writeToMsgPackFile(IDataObject* object, const char* path) = 0;

    /// The bytes and a zero byte, which the size counts. The caller deletes them with delete[].
    virtual char* writeToJSON(IDataObject* object, size_t& size) = 0;
    virtual char* writeToMsgPack(IDataObject* object, size_t& size) = 0;
};
}
