#pragma once

#include <cstdint>
#include <memory>
#include <vector>

class CLuckyPackageContext;

/// The lucky packages on sale.
class CAllLuckyPackageContexts
{
public:
    CAllLuckyPackageContexts();
    ~CAllLuckyPackageContexts();

    /// Takes it over.
    void addContexts(CLuckyPackageContext* context);
    void clear();
    const std::vector<std::unique_ptr<CLuckyPackageContext>>& getAllPackages() const { return m_contexts; }
    void setJustPurchasedIndex(int index) { m_justPurchasedIndex = index; }
    /// Null for none.
    CLuckyPackageContext* getJustPurchasedContext();

    bool isValid();
    void getValidContexts(std::vector<CLuckyPackageContext*>& contexts);
    int64_t getLongestEndTime();
    /// -1 for none. The index is that in the valid ones.
    int64_t getNearestDeadLine(int& index);

private:
    std::vector<std::unique_ptr<CLuckyPackageContext>> m_contexts;
    int m_justPurchasedIndex = -1;
};
