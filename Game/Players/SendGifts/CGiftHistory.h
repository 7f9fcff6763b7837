#pragma once

#include <cstdint>
#include <map>
#include <set>
#include <string>

/// To whom the player has sent gifts and wishes today, and when special gifts may go again.
class CGiftHistory
{
public:
    /// Those who are done today, by uid.
    class sendOrWishHistory
    {
    public:
        bool hasSendOrWishToday(const std::string& uid) const { return m_done.contains(uid); }
        void addToHistory(const std::string& uid) { m_done.insert(uid); }
        void clear() { m_done.clear(); }

    private:
        std::set<std::string> m_done;
    };

    static CGiftHistory* shareInstance();
    /// The next one begins empty.
    static void purgeInstance();

    bool isSendFreeGift(const std::string& uid) const { return m_freeGiftsSent.hasSendOrWishToday(uid); }
    void setSendFreeGift(const std::string& uid) { m_freeGiftsSent.addToHistory(uid); }
    bool isWishFreeGift(const std::string& uid) const { return m_freeGiftsWished.hasSendOrWishToday(uid); }
    void setWishFreeGift(const std::string& uid) { m_freeGiftsWished.addToHistory(uid); }
    bool isSendCustomGift(const std::string& uid) const { return m_customGiftsSent.hasSendOrWishToday(uid); }
    void setSendCustomGift(const std::string& uid) { m_customGiftsSent.addToHistory(uid); }
    bool isWishCustomGift(const std::string& uid) const { return m_customGiftsWished.hasSendOrWishToday(uid); }
    void setWishCustomGift(const std::string& uid) { m_customGiftsWished.addToHistory(uid); }

    bool canSendpecialGift(int id) const;
    /// Server time from which the gift may go again.
    void addSpecialGiftHistory(int id, int64_t time) { m_specialGiftTimes[id] = time; }
    void clear();

private:
    sendOrWishHistory m_freeGiftsSent;
    sendOrWishHistory m_freeGiftsWished;
    sendOrWishHistory m_customGiftsSent;
    sendOrWishHistory m_customGiftsWished;
    std::map<int, int64_t> m_specialGiftTimes;
};
