"""Charm levels of players and how much a child likes a parent."""

# Name and the pictures of its tag, for gentlemen and ladies.
CHARM = ["New Face", "Welcome Guest", "Friend of the Pond", "Talk of the Gallery", "Favourite of the Garden",
         "Star of the Evening", "Toast of the Palace", "Legend in Silk"]

# The pictures of the levels are numbered like this.
FEELING = ["Shy", "Curious", "Trusting", "Fond", "Very Fond", "Devoted", "Inseparable"]
