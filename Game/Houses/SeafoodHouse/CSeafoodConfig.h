/*
 * Holds the recipe of one fish as plain values, without checking what is set.
 * CSeafoodHouseController copies it in and reads the chances and the time when a fish is started,
 * the numbers of pieces when it is collected.
 */
#pragma once

/// What one kind of fish yields, and how long it takes.
class CSeafoodConfig
{
public:
    // The class has virtual methods, so deleting through a base pointer must reach the derived
    // destructor.
    virtual ~CSeafoodConfig() = default;

    virtual int getSeafoodId() const { return m_seafoodId; }
    virtual void setSeafoodId(int value) { m_seafoodId = value; }
    virtual int getBasicProductId() const { return m_basicProductId; }
    virtual void setBasicProductId(int value) { m_basicProductId = value; }
    virtual int getRareProduct1Id() const { return m_rareProduct1Id; }
    virtual void setRareProduct1Id(int value) { m_rareProduct1Id = value; }
    virtual int getRareProduct2Id() const { return m_rareProduct2Id; }
    virtual void setRareProduct2Id(int value) { m_rareProduct2Id = value; }
    virtual int getBasicProductNum() const { return m_basicProductNum; }
    virtual void setBasicProductNum(int value) { m_basicProductNum = value; }
    virtual int getRareProduct1Num() const { return m_rareProduct1Num; }
    virtual void setRareProduct1Num(int value) { m_rareProduct1Num = value; }
    virtual int getRareProduct2Num() const { return m_rareProduct2Num; }
    virtual void setRareProduct2Num(int value) { m_rareProduct2Num = value; }
    virtual int getRareProduct1Probability() const { return m_rareProduct1Probability; }
    virtual void setRareProduct1Probability(int value) { m_rareProduct1Probability = value; }
    virtual int getRareProduct2Probability() const { return m_rareProduct2Probability; }
    virtual void setRareProduct2Probability(int value) { m_rareProduct2Probability = value; }
    virtual int getProcessingTime() const { return m_processingTime; }
    virtual void setProcessingTime(int value) { m_processingTime = value; }
    virtual int getPos() const { return m_pos; }
    virtual void setPos(int value) { m_pos = value; }

    // Asks what is possible, not what is likely: the chances play no part.
    bool canProduce(int productId) const;

private:
    int m_seafoodId = 0;
    int m_basicProductId = 0;
    int m_rareProduct1Id = 0; ///< 0 for none, as the next one
    int m_rareProduct2Id = 0;
    // Looked up when the products are credited. A recipe that changes meanwhile therefore changes
    // the yield of fish already in the queue.
    int m_basicProductNum = 0;
    int m_rareProduct1Num = 0;
    int m_rareProduct2Num = 0;
    // Each rare product is drawn on its own, so one fish may give both, one or neither beside the
    // basic product.
    int m_rareProduct1Probability = 0; ///< percent
    int m_rareProduct2Probability = 0; ///< percent
    // Added to the server time at the start; later changes don't move the end of a running fish.
    int m_processingTime = 0;          ///< seconds
    int m_pos = 0;                     ///< fish with larger ones are shown first
};
