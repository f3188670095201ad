@rem The scripts in package.json begin with this word, which Windows' shell doesn't know.
@%*
