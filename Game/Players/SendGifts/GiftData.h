#pragma once

#include "Framework/DataBase.h"

/// A gift that costs nothing to send.
class GiftData : public DataBase
{
public:
    const char* getGiftId() const;
    void setGiftId(const char* id);
    const char* getGiftName() const;
    void setGiftName(const char* name);
    const char* getPicUrl() const;
    void setPicUrl(const char* url);
    /// The player's level from which it can be sent.
    int getLevel() const;
    void setLevel(int level);
    /// It is never offered.
    bool getIsGiftInvisible() const;
    void setIsGiftInvisible(bool invisible);
};
