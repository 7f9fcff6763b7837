#pragma once

namespace Zentik
{
/// Loads interface layouts.
class CLayoutManager
{
public:
    virtual ~CLayoutManager() = default;
};
}
