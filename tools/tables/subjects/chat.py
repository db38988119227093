"""chatBubble and chatEmoji: what a chat line looks like and what can be sent as one."""

from texts.chat import BUBBLES, EMOJI

KEYS = {"chatBubble": ("nbid",), "chatEmoji": ("nid",)}
NEEDED = {"chatBubble.nbid": [1001, 1002]}
OFFICIAL = 2


def tables():
    bubbles = [{"nbid": number, "ngender": sex, "sicon": str(number), "scondition": condition,
                "slocation": "0,0", "sleftlocation": "0,0"} for number, sex, condition in BUBBLES]
    emoji = [{"nid": number, "sicon": str(number), "ntype": OFFICIAL,
              "scondition": f"A_{rank}" if rank else "", "sname": name}
             for number, (name, rank) in enumerate(EMOJI, 1)]
    return {"chatBubble": bubbles, "chatEmoji": emoji}
