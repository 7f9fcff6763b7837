/*
 * Turns a document into JSON text or MessagePack bytes, hands these to the file manager when a
 * file is wanted, and passes dictionaries on to the engine's property lists. A node that is
 * already in the wanted format serializes itself, and one of the other format goes through the
 * functions of DataConversion.h. Either way the result is a new array whose size counts a closing
 * zero byte, which the file writers take off again.
 */
#include "Framework/Serialize/CSerializer.h"

#include "Engine/Files/PropertyList.h"
#include "Framework/Serialize/DataConversion.h"
#include "Framework/Serialize/IDataObject.h"
#include "Library/Files/IFileManager.h"
#include "Library/Global/CLibraryGlobal.h"
#include "Library/Util/CStringHelper.h"

#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>

#include <memory>

namespace Zentik
{
namespace
{
/// Writes new bytes without the zero byte at their end.
bool writeBytes(const char* path, std::unique_ptr<char[]> bytes, size_t size)
{
    // The test of bytes must come first: without bytes the size may still be 0, and size - 1 would
    // wrap round to the largest size_t.
    return bytes && getLibraryGlobal()->getFileManager()->writeToFile(path, bytes.get(), size - 1, false);
}
}

void CSerializer::writeToFile(engine::Dictionary* dictionary, const char* path)
{
    if (dictionary && !CStringHelper::isNullOrEmpty(path))
        engine::writePropertyList(dictionary, path);
}

engine::Dictionary* CSerializer::readFromFile(const char* path)
{
    return getLibraryGlobal()->getFileManager()->isValidPath(path) ? engine::readPropertyList(path) : nullptr;
}

bool CSerializer::writeToJSONFile(IDataObject* object, const char* path)
{
    size_t size = 0;
    std::unique_ptr<char[]> text(writeToJSON(object, size));
    return writeBytes(path, std::move(text), size);
}

bool CSerializer::writeToMsgPackFile(IDataObject* object, const char* path)
{
    size_t size = 0;
    std::unique_ptr<char[]> bytes(writeToMsgPack(object, size));
    return writeBytes(path, std::move(bytes), size);
}

char* CSerializer::writeToJSON(IDataObject* object, size_t& size)
{
    if (!object)
        return nullptr;
    if (object->isType(IDataObject::JSON))
        return object->serialize(size);

    rapidjson::Document document;
    // The document is both the root value and the source of the allocator. A root that is neither
    // array nor dictionary leaves it null, which gives the text "null" and a size of 5.
    objToJSON(document, document, object);
    rapidjson::StringBuffer text;
    writeJson(document, text);
    return newBytes(text.GetString(), text.GetSize(), size);
}

char* CSerializer::writeToMsgPack(IDataObject* object, size_t& size)
{
    if (!object)
        return nullptr;
    if (object->isType(IDataObject::MsgPack))
        return object->serialize(size);
    // A root that is neither array nor dictionary packs nothing here, so the result is null and
    // size stays as it was.
    return packBytes([object](msgpack_packer& packer) { objToMsgPack(packer, object); }, size);
}

std::string toJson(IDataObject* object)
{
    size_t size = 0;
    const std::unique_ptr<char[]> text(CSerializer().writeToJSON(object, size));
    return text ? text.get() : "";
}
}
