#include "Framework/Serialize/CJSONReader.h"

#include "Library/Debugging/Logging.h"
#include "Library/Debugging/Secrets.h"
#include "Library/Global/CLibraryGlobal.h"

#include <rapidjson/document.h>
#include <rapidjson/error/en.h>

#include <cstring>
#include <exception>

using rapidjson::Document;
using rapidjson::ParseResult;
using rapidjson::SizeType;

namespace Zentik
{
namespace
{
constexpr size_t parseStack = 1024;
/// What reads and writes a document calls itself for each level.
constexpr int greatestDepth = 512;

/// Fills a document, but only so deep.
struct Builder
{
    bool operator()(Document& target)
    {
        document = &target;
        rapidjson::StringStream stream(text);
        result = rapidjson::Reader().Parse(stream, *this);
        return !result.IsError();
    }

    bool Null() { return document->Null(); }
    bool Bool(bool value) { return document->Bool(value); }
    bool Int(int value) { return document->Int(value); }
    bool Uint(unsigned value) { return document->Uint(value); }
    bool Int64(int64_t value) { return document->Int64(value); }
    bool Uint64(uint64_t value) { return document->Uint64(value); }
    bool Double(double value) { return document->Double(value); }
    bool RawNumber(const char* value, SizeType size, bool copy) { return document->RawNumber(value, size, copy); }
    bool String(const char* value, SizeType size, bool copy) { return document->String(value, size, copy); }
    bool Key(const char* value, SizeType size, bool copy) { return document->Key(value, size, copy); }
    bool StartObject() { return ++depth <= greatestDepth && document->StartObject(); }
    bool EndObject(SizeType members) { return --depth >= 0 && document->EndObject(members); }
    bool StartArray() { return ++depth <= greatestDepth && document->StartArray(); }
    bool EndArray(SizeType elements) { return --depth >= 0 && document->EndArray(elements); }

    const char* text;
    Document* document = nullptr;
    int depth = 0;
    ParseResult result;
};
}

CJSONReader::CJSONReader() = default;
CJSONReader::~CJSONReader() = default;

bool CJSONReader::parse(const char* data, size_t size)
{
    if (!data)
        return false;
    // The parser stops at a zero byte. Some callers count theirs, some texts have none.
    if (!std::memchr(data, 0, size))
        return parseText(std::string(data, size).c_str(), size);
    return parseText(data, size);
}

bool CJSONReader::parse(std::vector<char>* bytes)
{
    return bytes && parse(bytes->empty() ? "" : bytes->data(), bytes->size());
}

bool CJSONReader::parseText(const char* text, size_t size)
{
    Logger* const logger = getLibraryGlobal()->getDefaultLogger();
    try
    {
        auto document = std::make_unique<Document>(nullptr, parseStack);
        Builder builder{.text = text};
        document->Populate(builder);
        if (!builder.result.IsError())
        {
            m_root.set(document.get());
            m_document = std::move(document);
            return true;
        }
        // A broken answer may hold the player's session.
        std::string shown = text;
        maskSecrets(shown);
        logger->writeFormatLog(LogWarning, LogCategory::Json, "Parse error=%s (%u), data=%s, size=%d",
                               rapidjson::GetParseError_En(builder.result.Code()),
                               static_cast<unsigned>(builder.result.Offset()), shown.c_str(), static_cast<int>(size));
    }
    catch (const std::exception& error)
    {
        logger->writeFormatLog(LogError, LogCategory::Json, "Caught exception: %s", error.what());
    }
    return false;
}
}
