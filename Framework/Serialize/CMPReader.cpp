#include "Framework/Serialize/CMPReader.h"

#include "Library/Debugging/Logging.h"
#include "Library/Global/CLibraryGlobal.h"

#include <msgpack.h>
#include <msgpack/null_visitor.hpp>
#include <msgpack/unpack.hpp>

#include <stdexcept>

namespace Zentik
{
namespace
{
constexpr size_t firstChunk = 8192;
constexpr int greatestDepth = 32;

/// Walks through a document without taking memory for it. After that its sizes can be trusted.
struct Check : msgpack::null_visitor
{
    bool start_array(uint32_t) { return ++depth <= greatestDepth; }
    bool start_map(uint32_t) { return ++depth <= greatestDepth; }
    bool end_array() { return --depth >= 0; }
    bool end_map() { return --depth >= 0; }
    void insufficient_bytes(size_t, size_t) { throw std::runtime_error("insufficient bytes"); }

    int depth = 0;
};
}

void CMPReader::ZoneEnd::operator()(msgpack_zone* zone) const
{
    msgpack_zone_free(zone);
}

CMPReader::CMPReader() = default;
CMPReader::~CMPReader() = default;

bool CMPReader::parse(const char* data, size_t size)
{
    if (!data)
        return false;
    try
    {
        unpack(data, size);
        return true;
    }
    catch (const std::exception& error)
    {
        getLibraryGlobal()->getDefaultLogger()->writeFormatLog(LogError, LogCategory::UserData, "Caught exception: %s",
                                                               error.what());
        return false;
    }
}

bool CMPReader::parse(std::vector<char>* bytes)
{
    return bytes && parse(bytes->empty() ? "" : bytes->data(), bytes->size());
}

void CMPReader::unpack(const char* data, size_t size)
{
    Check check;
    size_t length = 0;
    if (!msgpack::parse(data, size, length, check))
        throw std::runtime_error("parse error");

    // The texts of the document stay where they were read.
    std::vector<char> bytes(data, data + length);
    std::unique_ptr<msgpack_zone, ZoneEnd> zone(msgpack_zone_new(firstChunk));
    auto object = std::make_unique<msgpack_object>();
    if (!zone || msgpack_unpack(bytes.data(), length, nullptr, zone.get(), object.get()) != MSGPACK_UNPACK_SUCCESS)
        throw std::runtime_error("parse error");

    m_root = std::make_unique<CMPObject>(object.get());
    m_object = std::move(object);
    m_zone = std::move(zone);
    m_bytes = std::move(bytes);
}
}
