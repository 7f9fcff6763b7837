#pragma once

#include "Engine/Base/Object.h"

#include <cstdint>

namespace engine
{
class Array;
}

class CSalePackage;

/// The packages on sale.
class CSalePackageContext
{
public:
    CSalePackageContext();
    ~CSalePackageContext();

    engine::Array* getPackageList() const { return m_packages.get(); }
    void clear();
    /// Null when there is none.
    engine::Array* getValidPackageList();
    bool isThereValidPackage();
    /// -1 for none. The index is that in the valid ones.
    int64_t getNearestDeadLine(int& index);
    int64_t getLatestDeadline();
    CSalePackage* getPackageById(int id);
    CSalePackage* getNovicePackage();

private:
    /// The first that fits, null for none.
    template <class Test> CSalePackage* find(Test&& fits) const;

    engine::Ref<engine::Array> m_packages;
};
