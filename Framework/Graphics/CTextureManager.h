#pragma once

namespace Zentik
{
/// Loads texture sheets, and makes sprites that never lack a picture.
class CTextureManager
{
public:
    virtual ~CTextureManager() = default;
};
}
