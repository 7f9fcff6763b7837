#pragma once

#include "Framework/Serialize/CJSONObject.h"
#include "Framework/Serialize/IDataReader.h"

namespace Zentik
{
/// Parses a JSON text. There is always a root; before a text has been parsed it is null.
class CJSONReader : public IDataReader
{
public:
    CJSONReader();
    ~CJSONReader() override;

    bool parse(const char* data, size_t size) override;
    bool parse(std::vector<char>* bytes) override;
    IDataObject* getRootDataObject() override { return &m_root; }

private:
    /// Up to a zero byte.
    bool parseText(const char* text, size_t size);

    std::unique_ptr<rapidjson::Document> m_document;
    CJSONObject m_root;
};
}
